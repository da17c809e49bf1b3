/*
 * Builds one entry of the reward ladder and plays its changes. TriArenaTotalReward creates it,
 * fills it with SetData, then marks the next reward with SetNext and later runs GetRewardItem when
 * the player earns it. The next mark and the collected look have separate animators, so one can
 * change without restarting the other. SetGetState holds the lasting look, while GetRewardItem is
 * a coroutine that leads up to it.
 */
using System.Globalization;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>So many wins bring this.</summary>
public sealed class TriArenaTotalRewardItem : QelElement
{
    private const float SecondsAfterGet = 0.3f;
    private const string NextIn = "Tri_Item_TotalScoreRewardNext_in01";
    private const string NextOut = "Tri_Item_TotalScoreRewardNext_out01";

    private readonly ItemType _type;
    private readonly Label _winCnt;
    private readonly MstItemUIInitializer _reward;
    private readonly Image _getIcon;
    private readonly Image _nextIcon = new(Art.HollowChosen) { Stretch = 0 };
    private readonly Animator _nextIconAnim = new();
    private readonly Animator _animGetEff = new();
    private readonly Element _back;
    /// <summary>
    /// Remembers the last mark asked for, so that SetNext can tell a real removal from a needless
    /// one. HideNext doesn't change it.
    /// </summary>
    private bool _isNext;

    /// <param name="index">From the top.</param>
    /// <param name="isBig">It stands out.</param>
    /// <param name="height">What it takes of the ladder.</param>
    public TriArenaTotalRewardItem(int index, bool isBig, float height)
    {
        Index = index;
        // Must be set before the animator states below are built, since GetIn and GetLoop choose
        // their names by it and serve there as keys.
        _type = isBig ? ItemType.ItemBig : ItemType.ItemSmall;
        Width = TriArenaTotalReward.Wide - 24;
        Height = height;
        // The top of the ladder is special.
        _winCnt = new Label
        {
            Anchor = Anchor.MiddleLeft, X = 8, Y = 2, Width = 44, Height = height - 14,
            Fit = (15, isBig ? 31 : 26), Alignment = Anchor.MiddleCenter,
            Font = index == 0 && isBig ? Fonts.Title with { Color = Inks.Gold } : Fonts.Title,
        };
        // The picture's size follows the entry's height, and the check mark and the panel follow
        // the picture: a height of 74 gives 53, so the panel is 107 wide.
        var size = MathF.Round(height * 0.72f);
        var thing = new Image { Anchor = Anchor.MiddleLeft, Width = size, Height = size, PreserveAspect = true };
        var number = new Label
        {
            Anchor = Anchor.MiddleRight, Y = 2, Width = 50, Height = 30,
            Font = Fonts.Tag, Fit = (15, 20), Alignment = Anchor.MiddleLeft,
        };
        var item = new ItemUI { Stretch = 0, Icon = thing, Num = number, Children = [thing, number] };
        _reward = new() { ItemUI = item, ItemUIRoot = item.SceneObject };
        _getIcon = new Image(Art.IconCheck) { Anchor = Anchor.MiddleLeft, X = size * 0.3f, Width = size * 0.8f, Height = size * 0.8f };
        _back = new Image(Art.NightTag) { Stretch = new Border(0, 2, 0, 2) };
        Children =
        [
            _back, new Panel { Stretch = new Border(0, 2, 0, 2), With = [_nextIconAnim], Children = [_nextIcon] }, _winCnt,
            new Panel
            {
                Anchor = Anchor.MiddleRight, X = -4, Width = size + 54, Height = size,
                With = [_animGetEff], Children = [item, _getIcon],
            },
        ];
        // The mark starts in its vanished state, and is switched off below as well, so a new entry
        // shows none until SetNext(true).
        _nextIconAnim.States = new()
        {
            Start = NextOut, [NextOut] = Motions.Vanish().On(_nextIcon),
            [NextIn] = Motions.Grow(0.3f).On(_nextIcon).Then(Motions.Still),
        };
        _animGetEff.States = new()
        {
            Start = "Still", ["Still"] = Motions.Still, [GetLoop] = Motions.Still,
            [GetIn] = Motions.Together(Motions.Hop(24, 0.45f), Motions.Scale(3, 1, 0.3f).On(_getIcon)),
        };
        _nextIcon.IsShown = false;
    }

    public enum ItemType
    {
        ItemBig,
        ItemSmall,
    }

    /// <summary>Wins that it takes.</summary>
    public long WinCnt { get; private set; }

    public int Index { get; }

    private string GetIn => _type == ItemType.ItemBig ? "Tri_Item_TotalScoreReward_B_Get_in01" : "Tri_Item_TotalScoreReward_S_Get_in01";

    private string GetLoop =>
        _type == ItemType.ItemBig ? "Tri_Item_TotalScoreReward_B_Get_loop01" : "Tri_Item_TotalScoreReward_S_Get_loop01";

    public void SetData(ItemModel reward, long winCnt, bool isGot)
    {
        // The ladder finds an entry by this number, so lookups by wins work only after SetData.
        WinCnt = winCnt;
        _winCnt.Text = winCnt.ToString(CultureInfo.InvariantCulture);
        _reward.SetUI(reward.ItemType, reward.ItemId, (int)reward.ItemCount);
        SetGetState(isGot);
    }

    public void SetGetState(bool isGot)
    {
        _getIcon.IsShown = isGot;
        _back.Alpha = isGot ? 0.45f : 1;
        // Only the collected state plays an animation; going back to uncollected changes just the
        // check mark and the dimming.
        if (isGot)
            _animGetEff.Play(GetLoop, 0);
    }

    /// <summary>It is what the player gets next.</summary>
    public void SetNext(bool isNext)
    {
        // The mark goes with its page, and comes again each time.
        if (!isNext && !_isNext)
            return;

        _isNext = isNext;
        // The picture has to be switched on before NextIn plays, because it starts switched off
        // and HideNext may have hidden it. On removal it stays on, and NextOut makes it vanish.
        if (isNext)
            HideNext(false);
        _nextIconAnim.Play(isNext ? NextIn : NextOut, 0);
    }

    public void HideNext(bool hide) => _nextIcon.IsShown = !hide;

    /// <summary>The player gets it.</summary>
    public IEnumerator GetRewardItem(List<ItemModel> rewards)
    {
        // The mark goes first, and the ladder sets it on the following entry only after this
        // routine has ended. The entry is dimmed last, so it stays bright during the effect and
        // while the reward is shown.
        SetNext(false);
        yield return null;
        yield return PlayGetEffect();
        yield return RivalSlot.ShowReward(rewards);
        SetGetState(true);
        yield return null;
    }

    private IEnumerator PlayGetEffect()
    {
        // The check mark must be visible before GetIn, which shrinks it from three times its size
        // into place.
        _getIcon.IsShown = true;
        _animGetEff.Play(GetIn, 0);
        Audio.Se.Play(Audio.SeConstants.se_get_item);
        yield return null;
        // The length is read a frame after Play, and the extra 0.3 seconds leave a pause before
        // the reward is shown.
        yield return Wait.Seconds(_animGetEff.Length + SecondsAfterGet);
    }
}
