/*
 * Lets the player choose cards and a number of copies for each. Init takes the present choice,
 * completes the sixteen icons and starts the scroller, which fills them again for each page
 * through OnChangePageAction. A tap on a card opens the count selector, and its answer goes
 * through SetCount into _selectCardDataList. That list is the only record of the choice; the icons
 * merely show it, so the choice outlasts a change of page.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>The player's cards, page by page. A tap on one asks how many copies of it are meant.</summary>
public sealed class TeamCraftMaterialSelector : DialogContents
{
    public const int MaxPageShowCount = 16;

    private const int IconsInRow = 8;

    /// <summary>
    /// At most one entry for a card is added by SetCount, which also removes those that have come
    /// down to 0.
    /// </summary>
    private readonly List<SelectCardData> _selectCardDataList = [];
    private readonly List<TeamCraftIcon> _iconList = [.. Enumerable.Range(0, MaxPageShowCount).Select(_ => new TeamCraftIcon())];
    private readonly ListScroller _listScroller;

    public TeamCraftMaterialSelector()
    {
        // Chunk splits the sixteen icons into two rows of eight. They stay in _iconList as well,
        // where a page fills them in the same order.
        _listScroller = new()
        {
            Sheet = new Column
            {
                Padding = new Border(0, 0, 0, 16), Gap = 16, Align = Align.Center,
                Children = [.. _iconList.Chunk(IconsInRow).Select(MakeRow)],
            },
        };
        Layout = new Column
        {
            Width = 1070, Height = 468, Gap = 4, Align = Align.Stretch,
            Children =
            [
                new Row
                {
                    Pack = Align.End,
                    Children = [new OvButton(Words.Of("えらびなおす"), ButtonLook.Milk, Clear) { Width = 170, Height = 52 }],
                },
                _listScroller,
            ],
        };
    }

    /// <summary>
    /// Read anew at each use; a player without cards has an empty array, not null.
    /// </summary>
    private static CardData[] Cards => UserDataSingleton.Instance.userData.Cards ?? [];

    /// <summary>
    /// Call it once for each selector: it adds to the list, and each icon gets a new frame.
    /// </summary>
    public void Init(SelectCardData[] selectCardDatas)
    {
        // The list takes over the entries themselves, so a changed number is written into the
        // objects that were passed in.
        _selectCardDataList.AddRange(selectCardDatas);
        foreach (var icon in _iconList)
        {
            // Makes the frame that the callback is added to and that each page needs, so it has to
            // come before the scroller starts.
            icon.Init();
            icon.OwnUnitFrame!.AddButtonCallback(OnOwnUnitFrameButton, UnitFrame.TouchState.Click); // made just now
        }

        // Rounds up: 17 cards give (17 + 15) / 16 = 2 pages, and no cards give 0.
        _listScroller.Init((Cards.Length + MaxPageShowCount - 1) / MaxPageShowCount, OnChangePageAction);
    }

    public List<SelectCardData> GetSelectCardDatas() => _selectCardDataList;

    /// <summary>
    /// Eight cells have only seven gaps between them, so the last 16 is taken off again.
    /// </summary>
    private static Row MakeRow(TeamCraftIcon[] cards) => new()
    {
        Gap = 16, Width = IconsInRow * (TeamCraftIcon.CellWidth + 16) - 16, Height = TeamCraftIcon.CellHeight,
        Children = cards,
    };

    private void OnChangePageAction(int pageIndex)
    {
        // A page may fill fewer places than the last one did, so all are hidden first.
        _iconList.ForEach(icon => icon.IsShown = false);
        var place = 0;
        foreach (var card in Cards.Skip(pageIndex * MaxPageShowCount).Take(MaxPageShowCount))
        {
            // A card without a count is left out. As place moves on only for cards that are shown,
            // no hole stays in the row.
            if (CountOf(card.CardId) is not { } count)
                continue;

            var icon = _iconList[place++];
            icon.IsShown = true;
            icon.OwnUnitFrame!.SetCard(card.CardId, card.Level, (int)count.CrntCnt, (int)count.TotalCnt); // made in the beginning
            // Taken from the list, since the icon may still bear the number of a card from another
            // page.
            icon.ShowCount(ListedOf(card.CardId));
        }
    }

    private void OnOwnUnitFrameButton(UnitFrame frame)
    {
        var question = new Dialog.Element<TeamCraftMaterialCountSelector>(
            MstMessageEnum.Message_00234, () => new TeamCraftMaterialCountSelector())
        {
            ContentsInit = contents =>
            {
                // Begins with the number already chosen and allows from 0 up to the copies counted
                // in CrntCnt.
                if (CountOf(frame.Id) is { } count)
                    contents.Init(frame.Id, ListedOf(frame.Id), 0, count.CrntCnt);
            },
        };
        DialogManager.OpenModeless(question.Cancel().Yes(Message.Get(MstMessageEnum.Decide), _ =>
        {
            SetCount(frame.Id, question.Shown.SelectCount);
            return true;
        }));
    }

    private void SetCount(long id, long count)
    {
        // A card that is listed gets the new number, and one that isn't is added only if the
        // number is above 0. Going from 3 to 0 thus sets the entry to 0, and the line after this
        // removes it.
        if (_selectCardDataList.Find(card => card.Id == id) is { } listed)
            listed.Count = count;
        else if (count > 0)
            _selectCardDataList.Add(new() { Id = id, Count = count });
        _selectCardDataList.RemoveAll(card => card.Count == 0);
        // Only icons on the present page need the new number now; others get it from the list when
        // their page is filled.
        foreach (var icon in _iconList.Where(icon => icon.IsShown && icon.OwnUnitFrame!.Id == id)) // made in the beginning
            icon.ShowCount(count);
    }

    private void Clear()
    {
        // Hidden icons are set to 0 as well, so no glow is left on any of them.
        _iconList.ForEach(icon => icon.ShowCount(0));
        _selectCardDataList.Clear();
    }

    /// <summary>
    /// 0 stands for a card that isn't listed, which is what the count selector and ShowCount
    /// expect.
    /// </summary>
    private long ListedOf(long id) => _selectCardDataList.Find(card => card.Id == id)?.Count ?? 0;

    /// <summary>
    /// Null if the player's data has no counts at all or none for this card.
    /// </summary>
    private static CardCntDataModel? CountOf(long id) =>
        UserDataSingleton.Instance.userData.CardCnts?.FirstOrDefault(count => count.CardId == id);

    /// <summary>Some copies of a card.</summary>
    public sealed class SelectCardData
    {
        public long Id { get; set; }

        public long Count { get; set; }
    }
}
