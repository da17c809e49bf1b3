/*
 * Sets up a button that loops an idle animation, plays one motion for press and one for release,
 * and runs the given action on a click.
 */
namespace Qel.Client.App;

/// <summary>The one toadstool of the game: it starts a battle.</summary>
public sealed class LeagueBattleStartButton : OvButton
{
    /// <summary>
    /// The keys must match the names the constructor gives to the inherited animName fields. The
    /// release state leads back to the loop, so the idle motion resumes after a touch.
    /// </summary>
    private static readonly AnimatorStates _states = new()
    {
        Start = "Home_BattleStartBtn_loop01",
        ["Home_BattleStartBtn_loop01"] = Motions.Invite(10),
        ["Home_BattleStartBtn_hold"] = Motions.Press(),
        ["Home_BattleStartBtn_touchout"] = Motions.Release(),
        Transitions = [Transition.After("Home_BattleStartBtn_touchout", "Home_BattleStartBtn_loop01")],
    };

    public LeagueBattleStartButton(Action onClick) : base(onClick)
    {
        (animName_Wait, animName_Hold, animName_TouchOut, animName_Disabled) =
            ("Home_BattleStartBtn_loop01", "Home_BattleStartBtn_hold", "Home_BattleStartBtn_touchout", "");
        (Width, Height, Se) = (346, 230, SeType.Fix01);
        // It stretches from its foot.
        Rect.Pivot = new Vector2(0.5f, 0);
        With = [new HitArea(), new Animator { States = _states }];
        Children = [new Image(Art.Toadstool) { Stretch = 0 }];
    }
}
