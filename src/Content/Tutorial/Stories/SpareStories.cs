/*
 * Keeps further stories in the same form as the others. StoryBook lists this class too, so they
 * can be loaded by name, and StoryRows makes word rows for their sentences even while nobody tells
 * them. Their names must differ from those of all other stories in more than upper and lower case,
 * or building the dictionary fails.
 */
using static Qel.Client.App.DramaCommand;
using static Qel.Client.App.DramaCommand.FaceType;
using static Qel.Content.Tutorial.Line;

namespace Qel.Content.Tutorial;

/// <summary>For longer versions of the first steps: a battle to look at, and a second one to play. No screen tells them now.</summary>
internal static class SpareStories
{
    public static Line[] Step1_battle =>
    [
        Enter(Point),
        Say("ここが、おもちゃのバトル広場！", "Here it is, the toy battlefield!", Point),
        Say("むこうのタワーを2つたおしたら、\nきみの勝ちだよ。", "Bring down two of those towers\nand you win."),
        Leave(),
    ];

    public static Line[] Step2_menu =>
    [
        Enter(Point),
        Say("もう一度、バトルしてみない？", "How about another battle?", Point),
        Leave(),
    ];

    public static Line[] Step2_battle =>
    [
        Enter(),
        Say("こんどは、きみひとりでだいじょうぶ。", "This time you can do it all by yourself."),
        Say("ここから見てるからね！", "I'll be watching from here!", Point),
        Leave(),
    ];

    public static Line[] Step2_result =>
    [
        Enter(Point),
        Say("れんしょうだ！\nげきじょうが、ざわざわしてるよ。", "Two in a row! The whole theatre\nis talking about you.", Point, BalloonType.Shout),
        Leave(),
    ];

    /// <summary>
    /// Made of Hints alone, without Enter and Leave, so that only the face appears and the battle
    /// behind stays in view.
    /// </summary>
    public static Line[] DemoBattle =>
    [
        Hint("これは、むかしのバトルの絵。", "This is a battle from long ago."),
        Hint("みんな、色をなくしてしまったんだ。", "Everybody has lost their colours.", Embarrassed),
    ];

    public static Line[] DemoBattleEnd =>
    [
        Hint("この先は、きみがえがいてくれる？", "Will you draw what comes next?", Point),
    ];

    /// <summary>
    /// This and the next two are single Hints under names of their own, so each can be started at
    /// its own moment without a Stop between them.
    /// </summary>
    public static Line[] DemoBattle01 => [Hint("カードをはこぶと、なかまになる。", "A card that you carry becomes a friend.")];

    public static Line[] DemoBattle02 => [Hint("線をひくと、とくべつなわざ！", "A line makes a special move!", Point)];

    public static Line[] DemoBattle03 => [Hint("そして、タワーがたおれたら勝ち。", "And when the towers fall, you win.")];

    /// <summary>
    /// Named like the lessons, but it has one sentence and no stories for a win or a defeat.
    /// </summary>
    public static Line[] Gym99battle =>
    [
        Enter(),
        Say("ここは、ためしのけいこ場。\nなんでもやってみて！", "This is the rehearsal stage.\nTry whatever you like!"),
        Leave(),
    ];
}
