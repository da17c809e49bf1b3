/*
 * Announces the end of the season with a panel that bears the arena's name. The constructor builds
 * the tree once; AnimCorourine writes the name, drops the panel in, lets it stand and makes it
 * vanish. It does not touch the element's own visibility: the caller shows the element before and
 * hides it when the routine has ended.
 */
namespace Qel.Client.App;

/// <summary>Says that the season is over.</summary>
public sealed class RivalCutInSeasonEnd : QelElement
{
    private const string In = "Rival_Window_in01";
    private const string Out = "Rival_Window_out01";

    /// <summary>
    /// Rest is hidden, so the panel stays unseen in the frame between showing the element and
    /// starting In.
    /// </summary>
    private readonly Animator _anim = new()
    {
        States = new()
        {
            Start = "Rest", ["Rest"] = Motions.Hidden, [In] = Motions.Drop(420, 0.6f), [Out] = Motions.Vanish(),
            Transitions = [Transition.On("Next", In, Out)],
        },
    };

    private readonly Label _txtArenaName = new()
    {
        Font = Fonts.Display, Width = 560, Height = 64, Fit = (24, 48), Alignment = Anchor.MiddleCenter,
    };

    public RivalCutInSeasonEnd()
    {
        Stretch = 0;
        Children =
        [
            new FestiveSky(Inks.Berry),
            new Panel
            {
                Width = 760, Height = 400, With = [_anim],
                Children =
                [
                    new Column
                    {
                        Stretch = 0, Gap = 16, Align = Align.Center, Pack = Align.Center,
                        Children =
                        [
                            new Image { Width = 190, Height = 190, With = [new RivalEmblem(RivalEmblem.ImageType.Full)] }, _txtArenaName,
                            new Words("シーズン終了！") { Font = Fonts.Display with { Size = 70, Color = Inks.Gold }, Height = 92 },
                        ],
                    },
                ],
            },
        ];
    }

    public IEnumerator AnimCorourine()
    {
        // Asked for at each showing and not in the constructor, so the name follows the arena of
        // the moment.
        _txtArenaName.Text = RivalUtil.GetArenaNameEnglish(RivalManager.ArenaOrLowest);
        yield return null;
        _anim.Play(In, 0);
        // IsEndAnim is first asked a frame after Play, not in the very frame in which In was
        // started.
        yield return null;
        yield return Wait.Until(() => RivalUtil.IsEndAnim(_anim, In));
        // In is over by now; the panel stands for one second to be read.
        yield return Wait.Seconds(1);
        _anim.SetTrigger("Next");
        _anim.Play(Out, 0);
        yield return null;
        yield return Wait.Until(() => RivalUtil.IsEndAnim(_anim, Out));
    }
}
