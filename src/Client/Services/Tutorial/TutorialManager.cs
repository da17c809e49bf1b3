namespace Qel.Client.App;

/// <summary>The player's first steps. There is no tutorial yet: it counts as finished.</summary>
public sealed partial class TutorialManager : SingletonBehaviour<TutorialManager>
{
    public static TutorialStep Step { get; set; } = TutorialStep.Complete;

    public static bool IsFinished() => Step == TutorialStep.Complete;

    /// <summary>The player has passed all training.</summary>
    public static bool IsFinishedAllGym() => true;
}
