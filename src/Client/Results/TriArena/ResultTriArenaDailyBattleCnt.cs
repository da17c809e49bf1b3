/*
 * Lays a full star over an empty one of the same size and lets the clips work on the full one,
 * `Light`, so hiding it uncovers the empty star beneath.
 */
namespace Qel.Client.App;

/// <summary>Lights up when the day's best run of wins has come so far.</summary>
public sealed class ResultTriArenaDailyBattleCnt : QelElement
{
    private const string Light = "Light";

    public ResultTriArenaDailyBattleCnt()
    {
        (Width, Height) = (46, 46);
        With = [Animator];
        Children =
        [
            new Image(Art.IconStarEmpty) { Stretch = 0 },
            new Image(Art.IconStar) { Name = Light, Stretch = 0 },
        ];
    }

    public static Clip Idle { get; } = Named("loop01", Motions.Hidden.On(Light));

    /// <summary>
    /// Needs no motion of its own, as the full star is visible unless a clip hides it.
    /// </summary>
    public static Clip Win { get; } = Named("loop02", Motions.Still);

    public static Clip IdleToWin { get; } = Named("get01", Motions.Grow(0.3f).On(Light));

    public Animator Animator { get; } = new();

    private static Clip Named(string state, Clip clip) => clip with { Name = "Battle_GameResult_Tri_BattleCnt02_" + state };
}
