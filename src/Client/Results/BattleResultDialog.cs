/*
 * Builds the whole result dialog in its constructor from the two tower counts and the id of the
 * card that did most. The sign of the difference picks word, colours and movement, and one clip
 * then brings word, sides and podium in together. The two buttons leave by different ways,
 * ExceptionalCancel for closing and ExceptionalOk for another battle.
 */
namespace Qel.Client.App;

/// <summary>Covers the field at the end of a battle: who has won, by how many towers, and the unit that did most.</summary>
public sealed class BattleResultDialog : DialogContents
{
    /// <summary>More than any screen shows, so that the window's frame stays outside.</summary>
    private const float Everything = 3200;

    private static readonly Font _shout = Fonts.Display with { Size = 132, Outline = 13, Shadow = new(0, -9) };

    public BattleResultDialog(MstCardEnum mvpCardId, ResultUserData player, ResultUserData enemy)
    {
        (Width, Height) = (Everything, Everything);
        // Seen from the player: 3 towers against 1 gives 2, a win; 1 against 3 gives -2, a loss;
        // equal counts give 0, a draw.
        var lead = player.BreakTowerCount - enemy.BreakTowerCount;
        var rays = new Image(Art.Rays)
        {
            Width = 1900, Height = 1900, Y = 60, Color = new(1, 1, 1, 0.22f), IsTarget = false, With = [new ClipPlayer { Clips = [Motions.Spin(60)] }],
        };
        var word = new Label(WordFor(lead))
        {
            Font = _shout, Color = lead > 0 ? Inks.Gold : Color.White, Alignment = Anchor.MiddleCenter, Wraps = false,
            Y = 262, Width = 1200, Height = 180,
        };
        // Starts disabled because its picture is only asked for further down, with Reveal as the
        // callback.
        var figure = new Image { Width = 330, Height = 330, PreserveAspect = true, Enabled = false, IsTarget = false };
        if (lead > 0)
            figure.SceneObject.Add(new ClipPlayer { Clips = [Motions.Hop(22, 0.7f) with { Wrap = WrapMode.Loop }] });
        var podium = new Panel { Y = 34, Children = [figure] };
        // Without a card record or an image name nothing is requested, and the podium comes in
        // with its figure still disabled.
        if (MasterdataManager.Get<MstCardRecord>((int)mvpCardId) is { ImageName: { } picture } card)
            SpriteManager.GetCardWhole(picture, card.CardType, figure.Reveal);
        var (left, right) = (new ResultSide(player) { X = -410, Y = 40 }, new ResultSide(enemy) { X = 410, Y = 40 });
        Children =
        [
            new Image(lead > 0 ? Inks.Sky : lead < 0 ? Inks.Cloth : Inks.Stone) { Stretch = 0 },
            rays, left, right, podium, word,
            new OvButton(Message.Get(MstMessageEnum.Close), ButtonLook.Milk, ExceptionalCancel) { X = -160, Y = -250, Width = 250, Height = 76 },
            new OvButton(Words.Of("もう一度"), ButtonLook.Gold, ExceptionalOk) { X = 140, Y = -250, Width = 310, Height = 84 },
        ];
        // Runs on the dialog itself and reaches each part through On, so all entrances share one
        // start. The word shrinks from 2.4 times its size in 0.25 seconds and hops after that.
        SceneObject.Add(new ClipPlayer
        {
            Clips =
            [
                Motions.Together(
                    Motions.Scale(2.4f, 1, 0.25f).Then(Motions.Hop(14, 0.4f)).On(word),
                    Motions.SlideIn(x: -700, seconds: 0.35f).On(left), Motions.SlideIn(x: 700, seconds: 0.35f).On(right),
                    Motions.Grow(0.4f).On(podium)),
            ],
        });
    }

    private static string WordFor(int lead) => Message.Get(lead switch
    {
        > 0 => MstMessageEnum.RivalBattleResultWin,
        < 0 => MstMessageEnum.RivalBattleResultLose,
        _ => MstMessageEnum.RivalBattleResultDraw,
    });
}
