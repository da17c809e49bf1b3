/*
 * Lays out a mission's row and switches it between its looks. The constructor builds all parts
 * once: emblem, description with gauge, reward, the member who holds the mission, and a last place
 * shared by the challenge button, the cancel button and the stamp. Play takes a state, shows the
 * parts that belong to it, colours the slip and then starts the clip of that state. The clips
 * address parts by name, so the constants below tie the layout to the animations.
 */
namespace Qel.Client.App;

public sealed partial class TeamMissionListItem
{
    private const float Tall = 106;
    /// <summary>
    /// These names are set on the parts in the constructor and used by the clips in _states; both
    /// sides must use the same constant.
    /// </summary>
    private const string Holder = "Holder";
    private const string Cancels = "Cancel";
    private const string Challenges = "Challenge";
    private const string Stamp = "Stamp";

    /// <summary>
    /// The waiting states stand still, and the others lead from one look to the next. A part that a
    /// clip moves must be one that Play shows for that state: State01ToState02 grows the holder and
    /// the cancel button, and State02ToState01 the challenge button.
    /// </summary>
    private static readonly AnimatorStates _states = new()
    {
        Start = "State01_wait",
        ["State01_wait"] = Motions.Still,
        ["State02_wait"] = Motions.Still,
        ["State03_wait"] = Motions.Still,
        ["State04_wait"] = Motions.Still,
        ["State05_wait"] = Motions.Still,
        ["State01ToState02"] = Motions.Together(
            Motions.Grow(0.3f).On(Holder), Motions.Grow(0.3f).Delay(0.1f).On(Cancels), Motions.Pop(0.3f)),
        ["State02ToState01"] = Motions.Together(Motions.Grow(0.3f).On(Challenges), Motions.Pop(0.3f)),
        ["State02ToState04"] = Motions.Pop(0.3f),
        ["State04ToState05"] = Motions.Together(Motions.Grow(0.35f).On(Stamp), Motions.Pop(0.35f)),
        ["State02ToState05"] = Motions.Together(Motions.Grow(0.35f).On(Stamp), Motions.Pop(0.35f)),
        ["State02_out"] = Motions.SlideOut(x: 1200, seconds: 0.25f),
    };

    /// <summary>
    /// Indexed by AnimState in Play, so the order must follow that enum, and each name must be a
    /// key in _states.
    /// </summary>
    private static readonly string[] _stateNames =
        ["State01_wait", "State02_wait", "State03_wait", "State04_wait", "State05_wait", "State01ToState02", "State02ToState01", "State02ToState04", "State04ToState05", "State02ToState05", "State02_out"];

    private readonly Animator _animator = new() { States = _states };
    private readonly Image _normalEmblem = new() { Width = 76, Height = 76, PreserveAspect = true };
    private readonly Image _characterImage = new() { Stretch = new Border(2, 2, 2, 4), PreserveAspect = true, Enabled = false };
    private readonly Panel _characterEmblem;
    private readonly Label _description = new()
    {
        Font = Fonts.Strong, Fit = (16, Fonts.Strong.Size), Height = 44, Alignment = Anchor.MiddleLeft, Wraps = true,
    };
    private readonly Label _progress = new() { Font = Fonts.Tag, Stretch = 0, Alignment = Anchor.MiddleCenter };
    private readonly QelUIGauge _gauge = new(Art.GaugeSky) { Stretch = 0 };
    private readonly MissionReward _reward = new();
    private readonly Image _memberIcon = new() { Width = 58, Height = 58 };
    private readonly PlainLabel _memberName = new()
    {
        Font = Fonts.Caption, Fit = (15, 18), Width = 116, Height = 24, Alignment = Anchor.MiddleCenter,
    };
    /// <summary>
    /// The challenge button, the cancel button and the stamp share one panel; Play shows at most
    /// one of them at a time.
    /// </summary>
    private readonly Panel _challenge;
    private readonly Panel _cancel;
    private readonly Column _holder;
    private readonly Image _stamp = new(Art.IconCheck) { Name = Stamp, Width = 80, Height = 80, Color = Inks.Leaf };
    private readonly Row _slip;
    private int _goal;

    public TeamMissionListItem()
    {
        Height = Tall;
        _characterEmblem = new Panel { Width = 76, Height = 88, Children = [new Image(Art.Glade) { Stretch = 0 }, _characterImage] };
        // Buttons have motions of their own.
        _challenge = new Panel
        {
            Name = Challenges, Stretch = 0,
            Children = [new OvButton(Words.Of("やってみる"), ButtonLook.Gold, OnClickChallengeButton) { Stretch = 0 }],
        };
        _cancel = new Panel
        {
            Name = Cancels, Stretch = new Border(16, 4, 16, 4),
            Children = [new OvButton(Words.Of("かえす"), ButtonLook.Milk, OnClickCancelButton) { Stretch = 0 }],
        };
        _holder = new Column
        {
            Name = Holder, Stretch = 0, Pack = Align.Center, Align = Align.Center,
            Children = [_memberIcon, _memberName],
        };
        // The animator sits on the slip and not on the row itself, so a motion without a part
        // name, such as Pop or SlideOut, moves the slip within the row.
        _slip = new Row
        {
            Back = Art.Slip, Stretch = 0, Padding = new Border(18, 8, 14, 8), Gap = 8, Align = Align.Center, With = [_animator],
            Children =
            [
                _normalEmblem, _characterEmblem,
                new Column
                {
                    Grow = 1, Gap = 4, Align = Align.Stretch,
                    Children = [_description, new Panel { Height = 30, Children = [_gauge, _progress] }],
                },
                _reward,
                new Panel { Width = 116, Height = 84, Children = [_holder] },
                new Panel { Width = 186, Height = 66, Children = [_challenge, _cancel, _stamp] },
            ],
        };
        Add(_slip);
    }

    /// <summary>
    /// Sets the look and the clip together, so a state can't show another state's buttons. The time
    /// is where the clip starts, held between 0 and 1.
    /// </summary>
    private void Play(AnimState state, float time = 0)
    {
        // Max is no state to play. On an inactive row nothing changes at all, not even the
        // buttons, so the state has to be played again once the row is active.
        if (state == AnimState.Max || !SceneObject.IsActive)
            return;

        // At most one of the three is true. A state in none of them, such as State03 or
        // State02ToState04, gets the plain slip and the holder, but neither button nor stamp.
        var isFree = state is AnimState.State01 or AnimState.State02ToState01;
        var isMine = state is AnimState.State02 or AnimState.State01ToState02;
        var isPaid = state is AnimState.State05 or AnimState.State02ToState05 or AnimState.State04ToState05;
        _slip.Back = isMine ? Art.SlipChosen : isPaid ? Art.SlipGreen : Art.Slip;
        _challenge.IsShown = isFree;
        _cancel.IsShown = isMine;
        // A mission that is free to take has no member to show.
        _holder.IsShown = !isFree;
        _stamp.IsShown = isPaid;
        // Comes last, so that the parts the clip moves are already visible when it starts.
        _animator.Play(_stateNames[(int)state], Math.Clamp(time, 0, 1));
    }
}
