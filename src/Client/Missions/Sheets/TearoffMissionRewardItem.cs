/*
 * Shows one reward as an item or a card, and tells by motion, check mark and glow whether it is
 * reached, next or further off. Init fills the cell and decides on the glow; Play must come after
 * it, since it can only take the glow away. The routines are for the reward list, which waits for
 * the out motion, then the get motion, and at last the in motion of the following reward.
 */
namespace Qel.Client.App;

/// <summary>What a step of a sheet brings, in a balloon above it.</summary>
public sealed class TearoffMissionRewardItem : QelElement
{
    private const string Won = "League_Item_MissionSPList_Reward_Get_loop01";
    private const string Wins = "League_Item_MissionSPList_Reward_Get_in01";
    private const string Next = "League_Item_MissionSPList_Reward_Next_loop01";
    private const string NextComes = "League_Item_MissionSPList_Reward_Next_in01";
    private const string NextGoes = "League_Item_MissionSPList_Reward_Next_out01";
    private const string Later = "Idle";

    private const float CardSize = 0.52f;

    private readonly ItemUI _itemUi = ItemUI.MakeReward(42);
    private readonly CardUI _cardUi = CardUI.MakeReward();
    private readonly Image _glow = new(Art.Rays) { Width = 108, Height = 108 };
    private readonly Image _check = new(Art.IconCheck)
    {
        Anchor = Anchor.UpperRight, X = 12, Y = 8, Width = 40, Height = 40, Color = Inks.Leaf,
    };
    private readonly Animator _animator = new();
    private readonly VexoUIDecorator[] _vexoUiDecorator;

    public TearoffMissionRewardItem()
    {
        (Width, Height) = (76, 76);
        _cardUi.Transform.LocalScale = new(CardSize);
        With = [_animator];
        Children =
        [
            _glow, new Image(Art.Balloon) { Stretch = 0 },
            new Image(Art.BalloonTail) { Anchor = Anchor.LowerCenter, Y = -13, Width = 24, Height = 18 },
            _itemUi, _cardUi, _check,
        ];
        // OfType leaves out parts that are null or no Image, so fewer than four may be decorated.
        _vexoUiDecorator = [.. new[] { _itemUi.Icon, _itemUi.IconBig, _cardUi.Icon, _cardUi.Frame }.OfType<Image>()
            .Select(image => image.SceneObject.Add(new VexoUIDecorator { SaturateControl = true }))];
        var open = Motions.Hidden.On(_check);
        // NextComes and Wins run on into Next and Won by themselves. NextGoes doesn't, as the list
        // plays Wins after it.
        _animator.States = new()
        {
            Start = Later, [Later] = open, [Won] = Motions.Still, [Wins] = Motions.Grow(0.4f).On(_check),
            [Next] = Motions.Together(open, Motions.Float(4, 1.6f)),
            [NextComes] = Motions.Together(open, Motions.Pop(0.3f)),
            [NextGoes] = Motions.Together(open, Motions.Hop(18, 0.4f)),
            Transitions = [Transition.After(NextComes, Next), Transition.After(Wins, Won)],
        };
    }

    public void Init(MstMissionRewardRecord? reward)
    {
        var cell = new MstItemUIInitializer
        {
            ItemUI = _itemUi, CardUI = _cardUi, ItemUIRoot = _itemUi.SceneObject, CardUIRoot = _cardUi.SceneObject,
        };
        cell.SetUI((MstItemTypeEnum)(reward?.ItemType ?? 0), reward?.ItemId ?? 0, reward?.ItemCount ?? 0);
        ShowGlow(reward);
    }

    /// <param name="ahead">Steps from the last one that the player has reached to this one.</param>
    public void Play(int ahead)
    {
        // With two steps reached, the last has index 1: the items at 0 and 1 get -1 and 0 and show
        // as won, the one at 2 gets 1 and is next, the one at 3 gets 2 and waits.
        _animator.Play(ahead switch { < 1 => Won, 1 => Next, _ => Later });
        // Only narrows what ShowGlow chose, so a reward without a glow stays without one.
        _glow.Enabled &= ahead > 0;
        Array.ForEach(_vexoUiDecorator, decorator => decorator.SaturateStrength = ahead > 0 ? 0 : 1);
    }

    // These routines end with their motions.
    public IEnumerator PlayGetAnimation() => _animator.PlayToEnd(Wins);

    public IEnumerator PlayNextInAnimation() => _animator.PlayToEnd(NextComes);

    public IEnumerator PlayNextOutAnimation() => _animator.PlayToEnd(NextGoes);

    /// <summary>Rare cards shine.</summary>
    private void ShowGlow(MstMissionRewardRecord? reward)
    {
        // A null reward fails the comparison, so its id is read only where there is one. No card,
        // or a card without a record, gives rarity 0.
        var rarity = reward?.ItemType == (long)MstItemTypeEnum.CARD
            ? (MstRarityEnum)(MasterdataManager.Get<MstCardRecord>(reward.ItemId)?.Rarity ?? 0)
            : default;
        _glow.Enabled = rarity is MstRarityEnum.SR or MstRarityEnum.HR;
        _glow.Color = ColorManager.Instance.GetColor("Rarity", (int)rarity);
    }
}
