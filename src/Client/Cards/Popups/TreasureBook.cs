/*
 * Lays two pictures over each other, a closed and an open book, and lets an Animator decide which
 * of them is seen. Init stores the state and fires its trigger, and OnEnabled fires it again from
 * the stored state. The Animator goes on from Opening to Opened by itself.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>The book of a card pack: it lies there closed, springs open, and stays open.</summary>
public sealed class TreasureBook : QelElement
{
    private readonly Animator _anim;
    private EnumCardPackState _state;

    public TreasureBook()
    {
        (Width, Height) = (260, 260);
        var cover = new Image(Art.GiftBook) { Stretch = 0, PreserveAspect = true };
        var pages = new Image(Art.GiftBookOpen) { Stretch = 0, PreserveAspect = true };
        Children = [cover, pages];
        _anim = SceneObject.Add(new Animator
        {
            States = new()
            {
                Start = "Unopened",
                ["Unopened"] = Motions.Together(Motions.Hidden.On(pages), Motions.Invite().On(cover)),
                ["Opening"] = Motions.Together(
                    Motions.Swing(8, 0.2f).On(cover), Motions.Vanish(0.5f).Delay(0.5f).On(cover),
                    Motions.Grow(0.5f).Delay(0.6f).On(pages)),
                ["Opened"] = Motions.Together(Motions.Hidden.On(cover), Motions.Float().On(pages)),
                Transitions =
                [
                    .. Enum.GetNames<EnumCardPackState>().Select(state => Transition.On(state, null, state)),
                    Transition.After("Opening", "Opened"),
                ],
            },
        });
    }

    public void Init(EnumCardPackState state)
    {
        _state = state;
        Play();
    }

    /// <summary>A book that was hidden goes on where it was.</summary>
    protected override void OnEnabled() => Play();

    private void Play()
    {
        // The trigger is the name of the enum member, which the constructor also uses for trigger
        // and target of each transition, so members and Animator states must be named alike. A
        // value outside the enum has no transition and fires nothing.
        if (Enum.IsDefined(_state))
            _anim.SetTrigger($"{_state}");
    }
}
