/*
 * Gives the stories told around home as arrays of steps, built anew whenever a property is read.
 * StoryBook finds the public static properties by reflection and takes their names as the names of
 * the stories, so renaming one changes the path it loads by. The whole figure talks between Enter
 * and Leave; a Hint needs no such pair and stands outside it. The tag of each Stop has to be known
 * to whoever plays the story, since it holds there until it is let go on.
 */
using static Qel.Client.App.DramaCommand;
using static Qel.Client.App.DramaCommand.FaceType;
using static Qel.Content.Tutorial.Line;

namespace Qel.Content.Tutorial;

/// <summary>Pemble shows a new player around home. Wherever she stops, he does something himself.</summary>
internal static class HomeStories
{
    /// <summary>
    /// Has no Stop, so once begun it needs no answer to a tag before it reaches Leave. It loads as
    /// "Drama/Step0_introduction", in upper or lower case.
    /// </summary>
    public static Line[] Step0_introduction =>
    [
        Enter(Point),
        Say("やあ、ようこそ！\n見て、どこも色でいっぱい！", "Hello and welcome! Look at\nall our lovely colours!", Point),
        Say("わたしは案内役のペンブル。\nさあ、はじめてのバトルだよ！", "I'm Pemble, your guide.\nTime for your very first battle!", Point, BalloonType.Shout),
        Leave(),
    ];

    /// <summary>A chest, its star for the deck, and a level.</summary>
    public static Line[] Step3_customize =>
    [
        Enter(Point),
        Say("よくがんばったね！\nごほうびの宝箱だよ。", "Well done!\nYou've won a treasure chest.", Point),
        Leave(),
        Stop("CardPack"),
        Hint("ほしよみネコがなかまになった！\nデッキに入れてあげよう。", "The Stargazer Cat has joined you!\nLet's put her into your deck.", Point),
        Stop("Deck"),
        Hint("ほしよみネコをえらんで、\nぜんまいネズミと交代させよう。", "Choose the Stargazer Cat and\nswap her for the Wind-up Mouse.", Point),
        Stop("SelectTrump"),
        Stop("SelectMouse"),
        Hint("ばっちり！\nこれがきみのデッキだよ。", "Perfect!\nThat's your deck.", Point),
        Stop("PictureDeck"),
        Hint("ガラスぐつリスは、同じカードが\n2枚。もっと強くなれるよ！", "You have two Slipper Squirrels,\nso she can get stronger!", Point),
        Stop("SelectWhiteKnight"),
        Hint("ここでカードの強さがわかるよ。\nさあ、レベルアップ！", "Here you see how strong she is.\nNow level her up!", at: PositionType.Bottom),
        Stop("ShowStatus"),
        Stop("LevelUp"),
        Hint("リスがうれしそう！\nきみも少し成長したよ。", "Look how happy she is!\nYou've grown a little, too.", Point),
        Stop("PictureLevelUp"),
    ];

    /// <summary>The leagues pile up to a tower, and lessons wait beside it.</summary>
    public static Line[] Step3_menu =>
    [
        Hint("バトルに勝つと、\n上のリーグへのぼれるよ。", "Win battles to climb\nthe tower of leagues!", Point),
        Stop("TowerIn"),
        Stop("TowerD"),
        Stop("TowerC"),
        Stop("TowerB"),
        Hint("どんぐりの階から、星の階まで。\nいっしょにのぼろうね！", "From acorns to stars:\nlet's climb it together!", Point, PositionType.Bottom),
        Stop("TowerA"),
        Stop("ShowDojo"),
        Hint("ここではレッスンがうけられるよ。\nどれもあっというま！", "Lessons wait here.\nJust a minute each!", Point, PositionType.Bottom),
        Stop("HideDojo"),
    ];

    /// <summary>
    /// The chosen name isn't put into the sentence, so one fixed text serves for all names and can
    /// be looked up by its Japanese like the others.
    /// </summary>
    public static Line[] Step3_setname =>
    [
        Enter(Point),
        Say("すてきな名前だね！ きょうから、\nここはきみの劇場だよ。", "What a lovely name! From today\nthis theatre is yours.", Point),
        Leave(),
    ];
}
