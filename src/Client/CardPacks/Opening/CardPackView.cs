using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>All that an opening shows. Its timelines say when.</summary>
public sealed partial class CardPackView : QelElement
{
    /// <summary>The page that is in use.</summary>
    private CardPackBgCommic _bgCommic;

    /// <summary>A card of a reward, as it stood before and stands now.</summary>
    public sealed class CardInfo
    {
        /// <summary>A card, or the item of a craft card.</summary>
        public long ItemId { get; set; }

        public int Level { get; set; }

        public long GetCount { get; set; }

        public long PrevTotalCount { get; set; }

        public long TotalCount { get; set; }

        public bool New { get; set; }

        public bool Choice { get; set; }

        /// <summary>Paid for copies that can't be kept.</summary>
        public long Gold { get; set; }
    }

    /// <summary>Puts a box on the stage as soon as it has been loaded.</summary>
    /// <param name="path">The model's; empty for the usual box.</param>
    /// <param name="players">Drive it from then on.</param>
    public void SetTreasureModel(string path, params IReadOnlyList<TimelinePlayer> players) =>
        AssetManager.Instance.Load<SceneTemplate>(path.Length > 0 ? path : CardPackOpenManager.FirstBox, loaded =>
        {
            if (_stage.IsAlive() && loaded.Result is { } template)
                _stage.Show(template, players);
        });

    /// <summary>At most as many as there are places.</summary>
    public void SetItem(IReadOnlyList<ItemModel> items)
    {
        for (var i = 0; i < _items.Length; i++)
        {
            _items[i].IsShown = _resultItems[i].IsShown = i < items.Count;
            if (i >= items.Count || MasterdataManager.Get<MstItemRecord>(items[i].ItemId) is not { } item)
                continue;

            _items[i].Set(item, items[i].ItemCount);
            _resultItems[i].Set(item, items[i].ItemCount, x: true);
        }
    }

    public void SetBackground(int back)
    {
        for (var i = 0; i < _backgrounds.Length; i++)
            _backgrounds[i].IsShown = i == back;
    }

    /// <summary>Enter goes on like a tap.</summary>
    public void TakeKeys() => Selection.Select(_tapArea.SceneObject);

    public void DispTapToNext(bool isShown) => _tapToNext.IsShown = isShown;

    public void HideSkipButton() => _skipButton.IsShown = false;

    public CardPackCardUI AddCard(CardInfo info)
    {
        var cell = AddCell(info);
        if (MasterdataManager.Get<MstCardRecord>(info.ItemId) is { } card)
            cell.Set(card, info);
        return cell;
    }

    public CardPackCardUI AddCraft(CardInfo info)
    {
        var cell = AddCell(info);
        if (MasterdataManager.Get<MstItemRecord>(info.ItemId) is { } item)
            cell.Set(item, info);
        return cell;
    }

    /// <param name="count">The page's number: how many cards there are, less one.</param>
    public void EnableBgCommic(int count)
    {
        _bgCommic = _bgCommics[count];
        _bgCommic.IsShown = true;
    }

    /// <summary>The cards stay where they are, whichever is in front.</summary>
    public void IgnoreSort() => _cardParent.Enabled = false;

    /// <summary>A player that reveals a card.</summary>
    /// <param name="cardId">The card.</param>
    /// <param name="rarity">Chooses how.</param>
    /// <param name="count">Its frame in the comic.</param>
    /// <param name="last">No other card follows.</param>
    public TimelinePlayer GetCardDirector(long cardId, int rarity, int count, bool last)
    {
        _bgCommic.SetCard(cardId, count);
        return MakeDirector(rarity, count, last);
    }

    /// <summary>The same for a craft card.</summary>
    public TimelinePlayer GetCraftDirector(long itemId, int rarity, int count, bool last)
    {
        if (MasterdataManager.Get<MstItemRecord>(itemId) is { } item)
            SpriteManager.GetCardCraftPackWhole(item.Rarity, picture => _bgCommic.SetSprite(picture, count));
        return MakeDirector(rarity, count, last);
    }

    /// <summary>From now on the cards tell about themselves.</summary>
    public void EnableUnitInfo()
    {
        foreach (var cell in _cardParent.SceneObject.Children.Select(child => child.Get<CardPackCardUI>()).OfType<CardPackCardUI>())
            cell.EnableUnitInfo();
    }

    private CardPackCardUI AddCell(CardInfo info)
    {
        _cardParent.IsShown = true;
        return _cardParent.Add(new CardPackCardUI { TotalCount = info.TotalCount });
    }

    private TimelinePlayer MakeDirector(int rarity, int count, bool last)
    {
        var player = MakePlayer("Director", _cardTimelines[rarity - 1]);
        player.EndMode = EndMode.Hold;
        player.BindObject("Canvas01", _shake1);
        player.BindObject("Canvas02", _shake2);
        player.BindObject("Flash", _flash);
        player.BindObject("FlashAnime", _flash);
        _bgCommic.SetRarity(rarity, count);
        _bgCommic.Bind(player, count);
        if (last)
            _bgCommic.BindLast(player);
        return player;
    }
}
