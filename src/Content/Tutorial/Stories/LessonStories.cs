/*
 * Holds three stories for each of the lessons 1 to 10, told before it, after a win and after a
 * defeat, and two for the way to a next lesson. The properties give only the words; Before, After
 * and Again add the faces, the balloons and the steps around them, so a change there reaches all
 * stories of that sort. StoryBook collects the public properties by name, while the constant and
 * the private helpers stay out because it asks for public properties alone. StoryRows takes the
 * English from the same lines and keys it by the Japanese, so the same Japanese text can't have
 * two translations.
 */
using static Qel.Client.App.DramaCommand;
using static Qel.Client.App.DramaCommand.FaceType;
using static Qel.Content.Tutorial.Line;

namespace Qel.Content.Tutorial;

/// <summary>What Pemble says before each lesson, after it, before another try, and on the way to some.</summary>
internal static class LessonStories
{
    /// <summary>Here the help pictures open.</summary>
    public const string Pictures = "Picture";

    /// <summary>
    /// Becomes four steps: Enter, the first sentence, the second with the pointing face, and Leave.
    /// No Stop is among them, so no tag has to be answered before the story ends.
    /// </summary>
    public static Line[] Gym01battle => Before(
        "ようこそ、はじめてのレッスンへ！", "Welcome to your first lesson!",
        "タワーは だいじなおうち。\nまずは、まもりかたをおぼえよう。", "Your towers are your home.\nLet's learn to defend them.");

    /// <summary>
    /// Becomes five steps with the Stop in the middle, so the sentence about the Armadillo isn't
    /// reached until the story is let go on from the pictures.
    /// </summary>
    public static Line[] Gym_success_drama_01 => After(
        "オオカミがころんだの、見た？\nたての勝ちだね！", "Did you see the wolf tumble?\nThe shield wins!",
        "ごほうびに、なべぶたアルマジロが\nなかまになるって！", "And the Armadillo\nwants to join you!");

    public static Line[] Gym_failure_drama_01 => Again(
        "オオカミって、はやいよね。", "Wolves are fast, aren't they?",
        "道のまんなかに、\nたてをドンとおいてみよう！", "Try again, with the shield\nright in its way!");

    /// <summary>
    /// The first balloon breaks off and the second ends its thought, so the two only make sense in
    /// this order.
    /// </summary>
    public static Line[] Gym02battle => Before(
        "アヒルのポンは、てっぽうの名人。\nでもね…", "Pon Duck never misses.\nBut there's a catch...",
        "いちどにうてるのは、ひとりだけ！", "He can only hit one at a time!");

    public static Line[] Gym_success_drama_02 => After(
        "ポンったら、目がまわったって！", "Poor Pon, he's all dizzy!",
        "ひとりの強い敵には、おおぜいで。\nこれがコツだよ。", "Send many against one strong foe.\nThat's the trick.");

    public static Line[] Gym_failure_drama_02 => Again(
        "うーん、ポンにしてやられたね。", "Hmm, Pon was too quick for us.",
        "右と左から、いっしょに\nかこんでみよう！", "Let's come from the left and\nthe right at the same time!");

    public static Line[] Gym03battle => Before(
        "ぶーん… きこえる？\nハチがとんでくるよ！", "Bzzz... Do you hear that?\nBees are on their way!",
        "空の敵には、とどく子と\nとどかない子がいるんだ。", "Some friends can reach\nthe sky, and some can't.");

    /// <summary>
    /// The Japanese tells to keep a card pressed to see whether it reaches the sky; the English
    /// leaves the pressing out. Whoever changes how cards show this has to look at both.
    /// </summary>
    public static Line[] Gym_success_drama_03 => After(
        "空まで とどいたね！", "You reached the sky!",
        "カードをおしつづけると、\n空にとどくかどうかもわかるよ。", "Every card tells you\nwhether it can hit flyers.");

    public static Line[] Gym_failure_drama_03 => Again(
        "ハチにチクッとされちゃったね。", "Ouch, those bees sting.",
        "弓やてっぽうをもった子を、\nよんでみよう！", "Call somebody with\na bow or a popgun!");

    /// <summary>
    /// Asks for somebody in front of the cat without saying who; Gym_failure_drama_04 names the
    /// Armadillo. A change to the cards of this lesson concerns both texts.
    /// </summary>
    public static Line[] Gym04battle => Before(
        "きょうは、ほしよみネコがおてつだい！\nでも、うたれよわいんだ。", "The Stargazer Cat is here to help!\nShe's easily hurt, though.",
        "だれかが前に立ってあげたら、\n星の力がたまるよ。", "With somebody in front of her\nshe can gather starlight.");

    public static Line[] Gym_success_drama_04 => After(
        "前とうしろ、\nぴったりのチームだったね！", "Front and back,\nwhat a perfect team!",
        "じょうぶな子は前、\n遠くからうつ子はうしろだよ。", "Sturdy ones go first, and those\nwho shoot stay behind.");

    public static Line[] Gym_failure_drama_04 => Again(
        "ネコがびっくりして、にげちゃった。", "The cat got a fright.",
        "先に、なべぶたアルマジロを\n前におこう！", "Place the Armadillo\nin front of her first!");

    /// <summary>
    /// Ends on a question that Gym_success_drama_05 answers: a hit by a line makes the foe charge
    /// again. The two have to be changed together.
    /// </summary>
    public static Line[] Gym05battle => Before(
        "かえる王子がやってくる！\nあのジャンプは、すごいよ。", "The Frog Prince is coming,\nand his leap is famous.",
        "でも、キラキラしているときに\n線をあてると…？", "But what if a line hits him\nwhile he sparkles?");

    public static Line[] Gym_success_drama_05 => After(
        "王子、ぽかーんとしてたね！", "The prince looked so puzzled!",
        "線があたると、敵の線は\nやりなおしになるんだ。", "A hit by your line makes a foe\ncharge all over again.");

    public static Line[] Gym_failure_drama_05 => Again(
        "ぴょーん！ とばれちゃったね。", "Boing! And there he went.",
        "リスがキラキラしたら、\nすぐに線をひこう！", "Draw as soon as\nyour squirrel sparkles!");

    public static Line[] Gym06battle => Before(
        "くんくん… いいにおい！\nきょうは、家をたてるよ。", "Sniff... That smells good!\nToday we'll build a house.",
        "チーズの家からは、\nずっとネズミがでてくるんだ。", "Mice keep coming out\nof a Cheese House.");

    public static Line[] Gym_success_drama_06 => After(
        "ネズミが、いっぱい！\n何びきいたかな？", "How many mice were there?\nI lost count!",
        "家は動かないから、\nタワーのちかくにたてると安心。", "Houses can't run away.\nBuild them near your towers.");

    public static Line[] Gym_failure_drama_06 => Again(
        "家がこわされちゃったね。", "Oh no, they broke the house.",
        "たいほうやなかまで、\n家をまもってあげよう！", "Guard it with a cannon\nor some friends!");

    /// <summary>
    /// Keeps back what the sproutlings do at a tower. The praise in Gym_success_drama_07 gives it
    /// away, as the Japanese there speaks of a ramming charge.
    /// </summary>
    public static Line[] Gym07battle => Before(
        "タワーからでてくる、めばえっこ。\nちいさいけど、ゆうかんなんだ。", "Sproutlings come out of your towers.\nThey are small, but so brave!",
        "敵のタワーにつくと、\nすごいことをするよ。", "Wait and see what they do\nwhen they reach a tower.");

    public static Line[] Gym_success_drama_07 => After(
        "たいあたり、きまったね！", "What a run that was!",
        "めばえっこの前をあるく子が、\nタワーをたおすカギだよ。", "Whoever leads the sproutlings\nbrings the towers down.");

    public static Line[] Gym_failure_drama_07 => Again(
        "めばえっこ、つかれちゃったね。", "The sproutlings are worn out.",
        "ナイトに前をあるいてもらおう！", "Let a knight walk ahead of them!");

    public static Line[] Gym08battle => Before(
        "きょうは森でレッスン！\n足もとをよく見てね。", "Today we're in the forest.\nWatch the ground!",
        "しげみは、かくれるところ。\n赤い炭は… あちち！", "Bushes are for hiding,\nand red embers are... ouch!");

    public static Line[] Gym_success_drama_08 => After(
        "森をみかたにつけたね！", "The forest fought for you!",
        "場所がかわると、\nいいおき場所もかわるよ。", "Each place has good spots.\nLook around before you begin.");

    /// <summary>
    /// Speaks of the embers as something known, because Gym08battle has already warned of them.
    /// </summary>
    public static Line[] Gym_failure_drama_08 => Again(
        "しっぽが、こげちゃった？", "Did you burn your tail?",
        "敵が炭の上でとまるように、\nとおせんぼしよう！", "Make your foes stop\non top of the embers!");

    public static Line[] Gym09battle => Before(
        "カードは、すぐに出さなくても\nいいんだよ。", "You don't have to play\nyour cards at once.",
        "MPをためて、いっぺんに出すと…\nドドーン！", "Save your MP, send everybody\ntogether, and... boom!");

    public static Line[] Gym_success_drama_09 => After(
        "すごい波だった！\n地面がゆれたよ。", "What a wave!\nThe ground was shaking.",
        "大きい子をまっ先に、\nみんなはそのうしろだよ。", "The big one first,\neverybody else behind.");

    public static Line[] Gym_failure_drama_09 => Again(
        "まつのって、むずかしいよね。", "Waiting is hard, isn't it?",
        "MPがいっぱいになるまで、\nもう一度だけがまん！", "Just once more, hold on\nuntil your MP is full!");

    public static Line[] Gym10battle => Before(
        "いよいよ、さいごのレッスン。\nあいては、フェルト！", "Here is your last lesson,\nand Felt is your rival!",
        "おぼえたことを、ぜんぶ使って\n勝っておいで！", "Use all that you've learned,\nand win!");

    /// <summary>
    /// Only tells that the missions are open. Its steps are Enter, Say, Stop and Leave, so the
    /// opening itself has to happen elsewhere.
    /// </summary>
    public static Line[] Gym_success_drama_10 => After(
        "やったー！\nもう、りっぱなげきじょうのスターだ！", "Hooray! You're a real star\nof this theatre now!",
        "ミッションがひらいたよ。\nリーグのみんなもまってる！", "Your missions are open now,\nand the league is waiting!");

    /// <summary>
    /// The number of towers is plain text, the same two as in Step1_battle of SpareStories; it
    /// doesn't follow the rules of a battle by itself.
    /// </summary>
    public static Line[] Gym_failure_drama_10 => Again(
        "おしい！ あとちょっとだったね。", "So close! You nearly had him.",
        "タワーは2つでいいんだ。\nひとつずつ、ねらっていこう！", "Two towers are enough.\nTake them one by one!");

    /// <summary>
    /// Written out because the helpers all take two sentences. It names no lesson, so it can be
    /// told before any of them.
    /// </summary>
    public static Line[] Gym_next_drama_01 =>
    [
        Enter(Point),
        Say("つぎのレッスンのじゅんびが\nできたみたい！", "The next lesson\nis ready for you!", Point),
        Leave(),
    ];

    /// <summary>
    /// Has the same steps as Gym_next_drama_01, but its words fit only when few lessons are left.
    /// </summary>
    public static Line[] Gym_next_drama_02 =>
    [
        Enter(Point),
        Say("あとちょっとで、そつぎょうだよ！", "Only a few lessons left!", Point),
        Leave(),
    ];

    /// <summary>
    /// Takes each sentence as Japanese, then English. All four are strings, so a swapped pair still
    /// compiles, but then the English would be shown as the message and become the key of the
    /// translation.
    /// </summary>
    private static Line[] Before(string first, string firstEnglish, string second, string secondEnglish) =>
        [Enter(Point), Say(first, firstEnglish), Say(second, secondEnglish, Point), Leave()];

    /// <summary>
    /// The praise is shouted before the Stop and the lesson is said after it, so the help pictures
    /// come between the two. Whoever plays the story has to answer the tag in Pictures, or neither
    /// the second sentence nor Leave is reached.
    /// </summary>
    private static Line[] After(string praise, string praiseEnglish, string lesson, string lessonEnglish) =>
        [Enter(Point), Say(praise, praiseEnglish, Point, BalloonType.Shout), Stop(Pictures), Say(lesson, lessonEnglish), Leave()];

    /// <summary>
    /// The face that she enters with is kept for the comfort, so that it doesn't change between the
    /// two steps; it turns to pointing only with the advice.
    /// </summary>
    private static Line[] Again(string comfort, string comfortEnglish, string advice, string adviceEnglish) =>
        [Enter(Sweat), Say(comfort, comfortEnglish, Sweat), Say(advice, adviceEnglish, Point), Leave()];
}
