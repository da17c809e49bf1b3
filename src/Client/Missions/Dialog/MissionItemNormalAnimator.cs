/*
 * Plays the motions of a mission row by name. PrefixOf turns the status into State01, State02 or
 * State03, and the Play methods add what happens, as in State02_in or State02ToState03. A name
 * built this way has to be a key of the state table. The stamp is kept hidden in the states of
 * unclaimed missions and grows on the way to State03.
 */
using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>Moves a row of the mission list. What it does depends on how far the mission is.</summary>
public sealed class MissionItemNormalAnimator : Component
{
    /// <summary>Grows on what was claimed.</summary>
    internal const string Stamp = "Stamp";

    /// <summary>
    /// One exit serves all statuses, despite the number in its name.
    /// </summary>
    private const string Leaves = "State03_out";

    /// <summary>
    /// Has to stand above the table: static fields are set in the order of the text, and the table
    /// would take in null.
    /// </summary>
    private static readonly Clip _unstamped = Motions.Hidden.On(Stamp);

    /// <summary>
    /// All rows share this table. It has two transitions, from 01 to 02 and from 02 to 03, so
    /// PlayTo can't skip a step.
    /// </summary>
    private static readonly AnimatorStates _states = new()
    {
        Start = "State01_wait",
        ["State01_wait"] = _unstamped,
        ["State02_wait"] = _unstamped,
        ["State03_wait"] = Motions.Still,
        ["State01_in"] = Motions.Together(ComeIn(), _unstamped),
        ["State02_in"] = Motions.Together(ComeIn(), _unstamped),
        ["State03_in"] = ComeIn(),
        ["State01_moveUp"] = Motions.Together(MoveUp(), _unstamped),
        ["State02_moveUp"] = Motions.Together(MoveUp(), _unstamped),
        ["State03_moveUp"] = MoveUp(),
        [Leaves] = Motions.SlideOut(x: 1200, seconds: 0.25f),
        ["State01ToState02"] = Motions.Together(Motions.Pop(0.3f), _unstamped),
        ["State02ToState03"] = Motions.Together(Motions.Grow(0.35f).On(Stamp), Motions.Pop(0.35f)),
    };

    private readonly Animator _animator = new() { States = _states };

    public void PlayWait(MissionClearStatus status) => _animator.Play(PrefixOf(status) + "_wait");

    public void PlayIn(MissionClearStatus status) => _animator.Play(PrefixOf(status) + "_in");

    /// <summary>Takes the place of the row above.</summary>
    public void PlayMove(MissionClearStatus status) => _animator.Play(PrefixOf(status) + "_moveUp");

    public void PlayOut() => _animator.Play(Leaves);

    /// <summary>Shows that the mission has got on. Ends with the motion.</summary>
    public IEnumerator PlayTo(MissionClearStatus from, MissionClearStatus to) => _animator.PlayToEnd($"{PrefixOf(from)}To{PrefixOf(to)}");

    protected override void OnCreated() => SceneObject.Add(_animator);

    /// <summary>
    /// Any status other than Clear and Gotreward, even an unknown number, moves as one in progress.
    /// </summary>
    private static string PrefixOf(MissionClearStatus status) => status switch
    {
        MissionClearStatus.Clear => "State02",
        MissionClearStatus.Gotreward => "State03",
        _ => "State01",
    };

    private static Clip ComeIn() => Motions.SlideIn(x: 500, seconds: 0.3f);

    /// <summary>
    /// One pitch, 114, is the distance to the row above.
    /// </summary>
    private static Clip MoveUp() => Motions.SlideOut(y: MissionItemNormal.Pitch, seconds: 0.2f);
}
