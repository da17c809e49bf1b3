/*
 * Shows a card's picture as a visitor while the shopkeeper is away. Show changes who it is and
 * loads the picture; OnUpdate compares in each frame what is wanted with what the animator plays.
 * A visitor is wanted only when the keeper is away and the picture is enabled, so one that still
 * loads doesn't pop up empty.
 */
namespace Qel.Client.App;

/// <summary>Looks at the shelves to which Pemble doesn't come, so that the shop is never empty.</summary>
public sealed class ShopCustomer : QelElement
{
    private const string In = "In";
    private const string Out = "Out";

    private readonly ShopPemble _keeper;
    private readonly Image _picture = new() { Stretch = 0, PreserveAspect = true, Enabled = false };
    private readonly Animator _animator = new()
    {
        States = new()
        {
            Start = "Wait", ["Wait"] = Motions.Hidden, [In] = Motions.Grow(), [Out] = Motions.Vanish(0.14f), ["Look"] = Motions.Swing(2, 3),
            Transitions = [Transition.After(In, "Look"), Transition.After(Out, "Wait")],
        },
    };

    private MstCardEnum? _who;
    private LoadState<object>? _loading;

    public ShopCustomer(ShopPemble keeper)
    {
        _keeper = keeper;
        // The pivot at the bottom centre lets the figure grow and swing from its feet.
        _picture.Rect.Pivot = new(0.5f, 0);
        With = [_animator];
        Children = [_picture];
    }

    /// <summary>Each shelf has somebody who likes it, or nobody.</summary>
    public void Show(MstCardEnum? who)
    {
        if (who == _who)
            return;

        (_who, _picture.Enabled) = (who, false);
        // Otherwise a slow picture of the former visitor could arrive after the new one and
        // replace it.
        _loading?.Cancel();
        if (who is { } id && MasterdataManager.Get<MstCardRecord>((long)id) is { } card)
            _loading = SpriteManager.GetCardWhole(card.ImageName ?? "", card.CardType, _picture.Reveal);
    }

    protected override void OnUpdate()
    {
        var isWanted = _keeper.IsAway && _picture.Enabled;
        // Compares with the result of the whole pattern: In and "Look" count as present. Play is
        // called only on a difference, so a running motion isn't restarted in each frame.
        if (isWanted != _animator.State is In or "Look")
            _animator.Play(isWanted ? In : Out);
    }
}
