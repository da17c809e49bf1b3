/*
 * Turns a table of pages into wide pictures, each with a few steps side by side: a clipped drawing
 * over a caption in Japanese or English. A step holds its drawing as a list of actions, made by
 * small methods such as Figure and Card, which run when the step is painted. Make finds the page
 * and the language from the name and packs a picture that calls Paint. Paint sets one letter size
 * for the whole page, lets each step paint itself, and adds arrows between them if the page is a
 * way. An action draws around the origin, which the step has moved to the middle of its window.
 */
using Qel.Content.Figures;
using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Content.Master;
using Qel.Content.Master.Pieces;
using Qel.Engine;
using Qel.Shared.Master;
using SkiaSharp;
using static Qel.Content.Interface.Icons;
using Line = Qel.Content.Interface.Line;

namespace Qel.Content.Portraits;

/// <summary>
/// Pictures with which a screen explains itself: a few steps side by side, each a drawing and two or three words. They are made of
/// the pieces that the screen itself has.
/// </summary>
internal static class HelpPictures
{
    /// <summary>The pictures of players who read English have their own set.</summary>
    private const string English = "_En";

    private const float Wide = 744;
    private const float Tall = 396;
    /// <summary>
    /// Left free at the edges of the page and between two steps.
    /// </summary>
    private const float Gap = 20;
    /// <summary>
    /// Height kept for the words below a step's window. Paint and Step.Paint both use it, and the
    /// arrows stay level with the windows' middle because of that.
    /// </summary>
    private const float Caption = 66;
    /// <summary>
    /// The largest size of a caption, and also the size at which captions are measured before they
    /// are shrunk.
    /// </summary>
    private const float MostLetters = 30;

    /// <summary>
    /// Keys have no language suffix, as Make takes it off before it looks here. Parts are painted
    /// in the order they are listed, so what should lie on top comes last and Rays come first.
    /// Positions count from the middle of the window, x to the right and y down, in a space of at
    /// least 200 by 190 units.
    /// </summary>
    private static readonly Dictionary<string, Page> _pages = new()
    {
        // The tour
        ["Tutorial_Deck_01"] = new(false,
        [
            new(("カード8枚", "8 cards"), Tint.Mat, Hand),
            new(("タワー1つ", "1 tower"), Tint.Sky, Put(TowerOf("ToyTower"), 0, 0, 170)),
        ]),
        ["Tutorial_Deck_03"] = new(false,
        [
            new(("高い・安いをまぜる", "Cheap and costly"), Tint.Mat, Card("WindupMouse", -46, 0, 132, 1), Card("StargazerCat", 46, 6, 132, 4)),
            new(("線をひける子もいる", "Some draw lines"), Tint.Rose, Figure("StargazerCat", -40, 26, 150), DrawLine, Put(IconPencil, 74, -52, 54)),
        ]),
        ["Tutorial_LvUp_01"] = new(true,
        [
            new(("同じカード", "Same cards"), Tint.Mat, Card("SlipperSquirrel", -26, -8, 128, 0), Card("SlipperSquirrel", 26, 12, 128, 0)),
            new(("ゴールド", "Gold"), Tint.Gold, Put(ShopPieces.ShopGold02, 0, 0, 186)),
            new(("強くなる！", "Stronger!"), Tint.Sky, Rays, Figure("SlipperSquirrel", 0, 8, 172), Put(IconLevel, 62, -62, 58)),
        ]),
        ["Tutorial_League_01"] = new(false,
        [
            new(("勝つとのぼる", "Win: go up"), Tint.Sky, Put(IconCrown, 0, -34, 130), Put(IconUp, 0, 72, 84)),
            new(("負けるとさがる", "Lose: go down"), Tint.Grape, Put(IconCrownLost, 0, -34, 130), Put(IconDown, 0, 72, 84)),
            new(("ごほうび", "Prizes"), Tint.Gold, Put(ChestOf("03"), 0, 4, 168)),
        ]),

        // Home
        ["Tutorial_EXTutorial_01"] = new(true,
        [
            new(("レッスンをうけると", "Take the lessons"), Tint.Gold, Put(Photo(() => StoryPictures.Photo(StoryPictures.Teaching)), 0, 4, 190)),
            new(("ミッションがひらく", "Missions open"), Tint.Sky, Put(Buttons.RoundSky, 0, 0, 150), Put(IconMission, 0, -4, 104)),
        ]),
        ["Tutorial_Option_01"] = new(false,
        [
            new(("プレゼント", "Presents"), Tint.Rose, Put(OptionPieces.OptionPresents, 0, 0, 140)),
            new(("あそびかた", "How to play"), Tint.Sky, Put(OptionPieces.OptionHelp, 0, 0, 140)),
            new(("せってい", "Settings"), Tint.Mat, Put(OptionPieces.OptionSettings, 0, 0, 140)),
        ]),
        ["Tutorial_Profile_01"] = new(true,
        [
            new(("カードをそだてると", "Level up"), Tint.Mat, Card("MushroomKnight", 0, 0, 150, 0), Put(IconLevel, 52, -52, 58)),
            new(("きみも成長", "You grow too"), Tint.Gold, Put(Bars.LevelStar, 0, 0, 140)),
            new(("タワーがじょうぶに", "Tough towers"), Tint.Sky, Put(TowerOf("ToyTower"), 0, 0, 170)),
        ]),

        // What else can be done
        ["Tutorial_Shop_01"] = new(false,
        [
            new(("日がわり", "Daily cards"), Tint.Mat, Card("HoneyLancer", 0, 0, 148, 0)),
            new(("宝箱", "Chests"), Tint.Rose, Put(ChestOf("03"), 0, 4, 168)),
            new(("お金", "Money"), Tint.Sky, Put(IconCoin, -44, 18, 100), Put(IconCrystal, 42, -20, 100)),
        ]),
        ["Tutorial_HalcyBattleLive_01"] = new(true,
        [
            new(
                ("ほかの人のバトルを", "Other players' battles"), Tint.Sky,
                Figure("MushroomKnight", -50, 10, 130), Figure("FrogPrince", 50, 10, 130), Put(IconRival, 0, -60, 60)),
            new(("見てまなぼう", "Watch and learn"), Tint.Gold, Put(IconLive, 0, 0, 150)),
        ]),
        ["Tutorial_HalcyBattleLive_02"] = new(true,
        [
            new(("勝つほうをえらぶ", "Pick a winner"), Tint.Mat, Figure("MushroomKnight", -24, 16, 150), Put(IconCheck, 56, -48, 72)),
            new(("1回おすとベット", "One tap bets"), Tint.Rose, Put(Buttons.RoundSky, 0, 0, 150), Put(IconTicket, 0, -4, 104)),
            new(("さいごまで見る", "Stay to the end"), Tint.Sky, Put(IconClock, -20, -10, 120), Put(IconLock, 50, 44, 84)),
        ]),
        ["Tutorial_HalcyBattleLive_03"] = new(true,
        [
            new(("あたったら", "If you're right"), Tint.Gold,
                Rays, Figure("MushroomKnight", 0, 24, 140), Put(IconCrown, 0, -62, 76)),
            new(("コインをゲット！", "You win coins!"), Tint.Sky, Put(IconBetCoin, -34, 20, 100), Put(IconBetCoin, 34, -20, 100)),
        ]),
        ["Tutorial_RoomMatch_01"] = new(true,
        [
            new(("ルームをつくる", "Create a room"), Tint.Mat, Put(IconRoom, 0, 0, 140)),
            new(("番号をおしえる", "Tell friends"), Tint.Sky, Put(IconChat, 0, -30, 120), Sign("123456", 0, 62, 40)),
            new(("友だちとバトル", "Fight friends"), Tint.Rose, Put(IconRival, 0, 0, 140)),
        ]),
        ["Tutorial_Deck_02"] = new(true,
        [
            new(("デッキでトレーニング", "Train with your deck"), Tint.Mat, Hand),
            new(("負けてもへいき！", "Losing costs nothing!"), Tint.Sky, Put(IconCrown, 0, -38, 120), Sign("±0", 0, 50, 54)),
        ]),
        ["Tutorial_Deck_04"] = new(true,
        [
            new(("中心のカードをきめると", "Choose one card"), Tint.Gold, Card("StargazerCat", 0, 0, 150, 0)),
            new(("デッキができる", "Get a whole deck"), Tint.Mat, Hand),
        ]),
        ["Tutorial_NicePlay_01"] = new(true,
        [
            new(("カードの名場面で", "Nice plays"), Tint.Rose, Figure("StargazerCat", 0, 8, 170), Put(IconStar, 62, -56, 56)),
            new(("ごほうび", "bring rewards"), Tint.Gold, Put(IconGift, 0, 0, 140)),
        ]),

        // Rivals: the first one is for who may still enter
        ["Tutorial_Rival_00"] = new(true,
        [
            new(("リーグで1回バトル", "One league battle"), Tint.Sky, Put(IconLeague, 0, 0, 140)),
            new(("これで参加！", "And you're in!"), Tint.Gold, Rays, Put(IconCheck, 0, 0, 150)),
        ]),
        ["Tutorial_Rival_01"] = new(true,
        [
            new(
                ("8人のグループ", "Group of eight"), Tint.Rose,
                Figure("MoonRabbit", -54, -34, 96), Figure("CaptainOwl", 54, -34, 96),
                Figure("HoodedRaccoon", -54, 46, 96), Figure("FrogPrince", 54, 46, 96)),
            new(
                ("1日3バトル", "3 battles a day"), Tint.Sky,
                Put(IconRival, -56, 0, 78), Put(IconRival, 0, 0, 78), Put(IconRival, 56, 0, 78)),
            new(("5日間のしょうぶ", "For five days"), Tint.Gold, Calendar("5")),
        ]),
        ["Tutorial_Rival_02"] = new(false,
        [
            new(("勝って早くポイント", "Win, and win fast"), Tint.Mat, Put(IconCrown, -30, 0, 120), Put(IconClock, 58, 34, 70)),
            new(("いい日がのこる", "The best try counts"), Tint.Gold, BestOfThree),
        ]),
        ["Tutorial_Rival_03"] = new(false,
        [
            new(
                ("日がわりルール", "New rules each day"), Tint.Rose,
                Put(IconDrop, -40, -10, 100), Sign("×2", -36, 0, 38), Put(IconPower, 50, 14, 96)),
            new(
                ("えらんでデッキ", "Pick your deck"), Tint.Sky,
                Card("MoonRabbit", -62, 0, 104, 0), Card("BabyDragon", 0, 0, 124, 0),
                Card("AcornArcher", 62, 0, 104, 0)),
        ]),
        ["Tutorial_Rival_04"] = new(false,
        [
            new(("毎日の宝箱", "A chest each day"), Tint.Mat, Put(ChestOf("03"), 0, 4, 168)),
            new(
                ("順位のごほうび", "Prizes for places"), Tint.Gold,
                Put(MedalSilver, -56, 18, 80), Put(MedalGold, 0, -14, 104), Put(MedalBronze, 56, 26, 80)),
        ]),

        // Teams
        ["Tutorial_Team_01"] = new(true,
        [
            new(("クラフトする", "Craft together"), Tint.Mat,
                Put(Model(() => Tovrin.Build(4, Tovrin.Mood.Hungry)), 0, 0, 200)),
            new(("ミッションをやる", "Do missions"), Tint.Sky, Put(IconMission, 0, 0, 140)),
            new(("トロフィーをとる", "Win trophies"), Tint.Gold, Rays, Put(TrophyOf(3), 0, 0, 150)),
        ]),
        ["Tutorial_Craft_01"] = new(true,
        [
            new(("あまったカードを", "Give spare cards"), Tint.Mat, Card("WindupMouse", -26, -8, 128, 0), Card("WindupMouse", 26, 12, 128, 0)),
            new(("トブリンにあげる", "to Tovrin"), Tint.Sky, Put(Model(() => Tovrin.Build(4, Tovrin.Mood.Hungry)), 0, 0, 200)),
        ]),
        ["Tutorial_Craft_02"] = new(true,
        [
            new(("クラフトカードに", "You get craft cards"), Tint.Gold, Put(IconCraftN, -34, 0, 110), Put(IconCraftR, 36, 0, 110)),
            new(("ラッキーならもっと！", "Lucky ones bring more"), Tint.Rose, Rays, Card("SlipperSquirrel", 0, 0, 140, 0), Put(IconStar, 58, -50, 60)),
        ]),
        ["Tutorial_Craft_03"] = new(true,
        [
            new(
                ("みんなでつぼをみたす", "Fill the pot together"), Tint.Grape,
                Figure("MushroomKnight", -56, 20, 96), Figure("FrogPrince", 56, 20, 96),
                Put(Model(() => Pots.Build(Pots.Kinds[0])!), 0, -24, 130)), // only other kinds give null
            new(("みんなにごほうび", "Rewards for all"), Tint.Gold, Put(ChestOf("03"), 0, 4, 168)),
        ]),
        ["Tutorial_Trophy_01"] = new(true,
        [
            new(("ミッションでポイント", "Missions bring points"), Tint.Sky, Put(IconMission, 0, 0, 140)),
            new(
                ("シーズンのトロフィー", "Points bring trophies"), Tint.Rose,
                Put(TrophyOf(0), -54, 26, 74), Put(TrophyOf(1), -4, 10, 86), Put(TrophyOf(3), 50, -8, 98)),
            new(("みんなにごほうび", "Rewards for all"), Tint.Gold, Put(ChestOf("03"), 0, 4, 168)),
        ]),
        ["Tutorial_Chat_01"] = new(true,
        [
            new(("なかまと話す", "Talk with friends"), Tint.Mat, Put(IconChat, 0, 0, 150)),
            new(("デッキを見せる", "Show your deck"), Tint.Sky, Hand),
            new(("ギフトを送る", "Send gifts"), Tint.Rose, Put(IconGift, 0, 0, 140)),
        ]),
        ["Tutorial_Chat_02"] = new(true,
        [
            new(("助けをよぶ", "Get help"), Tint.Rose, Figure("MushroomKnight", 0, 8, 150), Put(IconChat, 60, -56, 76)),
            new(("なかまのカードでバトル", "Fight with a friend's card"), Tint.Gold, Figure("MushroomKnight", -50, 10, 130), Card("FrogPrince", 48, 0, 120, 0)),
        ]),

        // Lessons
        ["Tutorial_Gym_01"] = new(false,
        [
            new(("たてが前", "Shield in front"), Tint.Sky, Figure("PotlidArmadillo", 0, 8, 170)),
            new(("弓がうしろ", "Archers behind"), Tint.Mat, Figure("AcornArcher", 0, 8, 170)),
        ]),
        ["Tutorial_Gym_02"] = new(true,
        [
            new(("1回にひとり", "One at a time"), Tint.Rose, Rival("PopgunDuck", 0, 8, 170)),
            new(
                ("みんなでかこむ", "Surround him!"), Tint.Gold,
                Rival("PopgunDuck", 0, -16, 104), Figure("WindupMouse", -64, -2, 80),
                Figure("WindupMouse", 64, -2, 80), Figure("WindupMouse", 0, 50, 80)),
        ]),
        ["Tutorial_Gym_03"] = new(false,
        [
            new(("剣はとどかない", "Swords can't reach"), Tint.Stone, Rival("HoneyLancer", 40, -36, 100), Figure("MushroomKnight", -34, 34, 112)),
            new(("弓とてっぽうはとどく", "Bows and popguns can"), Tint.Sky, Rival("HoneyLancer", 0, -40, 92), Figure("AcornArcher", -46, 38, 104), Figure("PopgunDuck", 50, 38, 100)),
        ]),
        ["Tutorial_Gym_04"] = new(false,
        [
            new(("じょうぶな子は前", "Sturdy ones lead"), Tint.Sky, Figure("PotlidArmadillo", 0, 8, 170)),
            new(("線をひく子はうしろ", "Who draws stays back"), Tint.Grape, Figure("StargazerCat", 0, 8, 170), Put(IconPencil, 64, -56, 54)),
        ]),
        ["Tutorial_Gym_05"] = new(true,
        [
            new(("敵がキラキラ", "A foe sparkles"), Tint.Rose, Rays, Rival("FrogPrince", 0, 8, 160), Put(IconStar, 64, -56, 54)),
            new(("線をあてる", "Hit him first"), Tint.Mat, Figure("SlipperSquirrel", -46, 30, 130), DrawLine, Rival("FrogPrince", 64, -48, 84)),
            new(("やりなおし！", "He starts over!"), Tint.Sky, Rival("FrogPrince", 0, 8, 150), Put(IconAgain, 62, -56, 62)),
        ]),
        ["Tutorial_Gym_06"] = new(false,
        [
            new(("家からなかま", "Houses bring friends"), Tint.Gold, Figure("CheeseHouse", -20, -14, 150), Figure("WindupMouse", 46, 40, 96)),
            new(("たいほうでまもる", "Cannons guard them"), Tint.Mat, Figure("AcornCannon", 0, 8, 160)),
        ]),
        ["Tutorial_Gym_07"] = new(true,
        [
            new(("ナイトが前", "A knight leads"), Tint.Sky, Figure("MushroomKnight", 26, -14, 140), Troop("Sproutling", -52, 46, 84)),
            new(("タワーへたいあたり！", "They ram the tower!"), Tint.Rose, Rival("ToyTower", 36, -10, 150), Troop("Sproutling", -50, 40, 96)),
        ]),
        ["Tutorial_Gym_08"] = new(false,
        [
            new(("しげみ：かくれる", "Bush: hide"), Tint.Leaf, Put(StageFeatures.GimmickBush, 0, 0, 190), Figure("WindupMouse", 0, -30, 100)),
            new(("炭：あちち！", "Embers: hot!"), Tint.Orange, Put(StageFeatures.GimmickEmbers, 0, 20, 190), Rival("CookieSoldier", 0, -24, 110)),
        ]),
        ["Tutorial_Gym_09"] = new(true,
        [
            new(("MPをためて", "Save your MP"), Tint.Sky, Put(IconDrop, 0, 0, 140), Sign("10", 0, 14, 52)),
            new(
                ("いっぺんに！", "Then all at once!"), Tint.Gold,
                Figure("MossGolem", 0, -12, 146), Figure("AcornArcher", -58, 42, 92),
                Figure("JugglingJester", 60, 42, 92)),
        ]),
        ["Tutorial_Gym_10"] = new(true,
        [
            new(("タワーを2つたおす", "Topple two towers"), Tint.Rose, Rival("ToyTower", -44, 0, 130), Rival("ToyTower", 44, 0, 130)),
            new(("きみの勝ち！", "You win!"), Tint.Gold, Rays, Put(IconCrown, 0, 0, 140)),
        ]),

        // Settings
        ["Tutorial_Option_Tips_01"] = new(false,
        [
            new(("きれい", "Beautiful"), Tint.Sky, Rays, Figure("FrogPrince", 0, 8, 170)),
            new(("かるい", "Smooth"), Tint.Sky, Running("FrogPrince", 34, 8, 150)),
        ]),
        ["Tutorial_Option_Tips_02"] = new(false,
        [
            new(("オン：スタジアム", "On: the stadium"), Tint.Sky, Stadium),
            new(("オフ：1枚の絵", "Off: a picture"), Tint.Stone, Painting),
        ]),
        ["Tutorial_Option_Tips_03"] = new(false,
        [
            new(
                ("オン：カメラが追う", "On: the camera follows"), Tint.Orange,
                Rays, Figure("StargazerCat", -40, 26, 150), DrawLine, Put(IconStar, 74, -52, 54)),
            new(("オフ：そのまま", "Off: it stays"), Tint.Stone, Figure("StargazerCat", -40, 40, 90), Put(IconStar, 54, -22, 34)),
        ]),
    };

    /// <summary>
    /// Offers each page twice, plain and with the English suffix, so a new entry above needs
    /// nothing more here. It has to stay below _pages, which must be filled before its keys are
    /// read.
    /// </summary>
    public static IReadOnlyList<string> Names { get; } = [.. _pages.Keys, .. _pages.Keys.Select(name => name + English)];

    /// <summary>
    /// Gives null for a name without a page. The sheet and its picture keep the full name, suffix
    /// included, so the two languages of a page stay apart.
    /// </summary>
    public static SpriteSheet? Make(string name)
    {
        // Tutorial_Deck_01_En is looked up as Tutorial_Deck_01 and painted with English words. The
        // suffix counts only in exactly this case, and a name without it gets the Japanese words.
        var isEnglish = name.EndsWith(English, StringComparison.Ordinal);
        return _pages.TryGetValue(isEnglish ? name[..^English.Length] : name, out var page)
            ? Sheet.Pack(
                name,
                [(name, new Picture(Wide, Tall, canvas => Paint(canvas, page, isEnglish)) { IsFramed = true, Density = 1.5f })],
                hasMipmaps: true)
            : null;
    }

    private static void Paint(SKCanvas canvas, Page page, bool isEnglish)
    {
        var steps = page.Steps;
        // The steps share what is left after one gap before each of them and one at the end. Two
        // steps get (744 - 60) / 2 = 342 each, three get (744 - 80) / 3, about 221.
        var width = (Wide - Gap * (steps.Length + 1)) / steps.Length;
        // One size for all captions of the page, set by the widest. Width is taken to grow in step
        // with size: with 195 units of room, a caption that measures 260 at size 30 brings all of
        // them down to 22.5. Short captions stay at 30. A page needs at least one step, as Max
        // throws on an empty list.
        var letters = MathF.Min(
            MostLetters,
            MostLetters * (width - 26) / steps.Max(step => Pen.Width(step.Words.In(isEnglish), MostLetters)));
        // A box is 350 high: 396 less two gaps and 6 more, which leaves 20 free above it and 26
        // below.
        for (var i = 0; i < steps.Length; i++)
            steps[i].Paint(canvas, SKRect.Create(Gap + i * (width + Gap), Gap, width, Tall - Gap * 2 - 6), isEnglish, letters);
        // One arrow fewer than steps, and none if the page isn't a way. Each sits in the middle of
        // a gap: with two steps at 10 + 362 = 372, half of the page. Its height, 165, is the
        // middle of the windows, which reach from 29 to 301. An arrow is 36 wide and a gap only
        // 20, so the arrows come after all the steps, or the next card would cover their tips.
        for (var i = 1; i < steps.Length && page.IsWay; i++)
            Lead(canvas, Gap / 2 + i * (width + Gap), (Tall - Caption) / 2);
    }

    /// <summary>From one step to the next.</summary>
    private static void Lead(SKCanvas canvas, float x, float y) =>
        Brush.Solid(canvas, Brush.Svg($"M{x - 17},{y - 26} L{x + 19},{y} L{x - 17},{y + 26} Z"), Tint.Gold, Line.Bold, 3, 0.5f);

    /// <summary>
    /// Wraps a picture as a part of a step. The values are kept by the action and used when the
    /// step is painted.
    /// </summary>
    private static Action<SKCanvas> Put(Picture picture, float x, float y, float size) => canvas => picture.Put(canvas, x, y, size);

    /// <summary>
    /// Looks the photo up when it is painted, not when the table is filled. A name that has no
    /// photo therefore goes unnoticed until its page is painted, and then Draw throws.
    /// </summary>
    private static Action<SKCanvas> Figure(string name, float x, float y, float size) =>
        canvas => Draw(canvas, Photos.Of(name), x, y, size);

    /// <summary>
    /// Adds the suffix that Photos uses for the other side, so it takes the same path as Figure and
    /// needs a photo under the longer name.
    /// </summary>
    private static Action<SKCanvas> Rival(string name, float x, float y, float size) => Figure(name + Photos.OtherSide, x, y, size);

    /// <summary>Who has no card.</summary>
    private static Action<SKCanvas> Troop(string name, float x, float y, float size) =>
        canvas => Draw(canvas, Photos.OfFigure(name), x, y, size);

    /// <summary>
    /// White letters, so in the table it follows the icon on which it stands, as "10" does on the
    /// drop.
    /// </summary>
    private static Action<SKCanvas> Sign(string text, float x, float y, float size) =>
        canvas => Pen.Write(canvas, text, x, y, size, Tint.White);

    /// <summary>
    /// The photo is asked for inside the callback, so naming a tower in the table doesn't load it
    /// yet.
    /// </summary>
    private static Picture TowerOf(string name) => Photo(() => Photos.Of(name));

    private static Picture ChestOf(string kind) => Photo(() => Photos.OfChest(kind));

    /// <summary>
    /// Builds the figure and takes its portrait inside the callback, so the table holds recipes and
    /// no models. Pitch and turn are the same for every model shown this way, which keeps them
    /// alike on a page.
    /// </summary>
    private static Picture Model(Func<Model> build) =>
        Photo(() => Photos.Develop(new Portrait(build()) { Clip = "", Pitch = 10, Turn = -16 }));

    private static Picture TrophyOf(int rank) => new(128, 128, canvas =>
    {
        // Moves the origin to the middle of the square of 128, around which the trophy is drawn.
        canvas.Translate(64, 64);
        Trophies.Draw(canvas, rank);
    });

    /// <summary>
    /// Makes a photo into a picture of 128 by 128 that it fills completely, so that Put can place
    /// and scale it like a drawn icon. It takes a function rather than an image, to leave the
    /// loading until the painting. A null from that function ends in the exception of Draw.
    /// </summary>
    private static Picture Photo(Func<SKImage?> take) => new(128, 128, canvas => Draw(canvas, take(), 64, 64, 128));

    /// <summary>
    /// Takes the middle and the side of a square: 0, 8 and 170 cover x from -85 to 85 and y from
    /// -77 to 93. A missing photo throws, so that a wrong name in the table stops the page instead
    /// of leaving a hole in it.
    /// </summary>
    private static void Draw(SKCanvas canvas, SKImage? photo, float x, float y, float size) =>
        canvas.DrawImage(
            photo ?? throw new InvalidOperationException("Help shows somebody who doesn't exist."),
            SKRect.Create(x - size / 2, y - size / 2, size, size),
            Photos.Smooth);

    /// <param name="name">Of its figure.</param>
    /// <param name="x">Its middle.</param>
    /// <param name="y">Its middle.</param>
    /// <param name="height">How large.</param>
    /// <param name="price">Stands on it, if it isn't 0.</param>
    private static Action<SKCanvas> Card(string name, float x, float y, float height, int price) => canvas =>
    {
        // The frame follows the rarity of the first card with exactly this name. If there is none,
        // the rarity is null and FrameOf gives the plain frame, but the photo must still exist.
        var frame = FrameOf(Cards.Rows.FirstOrDefault(card => Troops.NameOf(card) == name)?.Rarity);
        canvas.Save();
        // These three steps take effect on the drawing from the last to the first: the frame's
        // middle moves to the origin, the frame is scaled to the height asked for, and the result
        // goes to x, y. From here on everything is in the frame's own units, and the width follows
        // from its proportions.
        canvas.Translate(x, y);
        canvas.Scale(height / frame.Height);
        canvas.Translate(-frame.Width / 2, -frame.Height / 2);
        // A second save inside the first, so that the clip can end while the scale and the
        // position stay.
        canvas.Save();
        // Keeps scene and figure within the frame: 8 units in from the left, the top and the
        // right, and 13 from the bottom.
        canvas.ClipRect(SKRect.Create(8, 8, frame.Width - 16, frame.Height - 21));
        Scene.Paint(canvas, SKRect.Create(8, 8, frame.Width - 16, frame.Height - 21), Scene.SkyOf(name));
        Draw(canvas, Photos.Of(name), frame.Width / 2, 66, 112);
        // Ends the clip before the frame is painted over the edges of the scene.
        canvas.Restore();
        frame.Paint(canvas);
        if (price > 0)
        {
            // The drop reaches from x -13 to 33, over the corner of the card, so it needs the clip
            // gone and the frame already painted.
            IconDrop.Put(canvas, 10, 12, 46);
            Pen.Write(canvas, $"{price}", 10, 16, 24, Tint.White);
        }

        canvas.Restore();
    };

    /// <summary>
    /// Null, for a name without a card, ends in the last case together with all rarities not
    /// listed.
    /// </summary>
    private static Picture FrameOf(MstRarityEnum? rarity) => rarity switch
    {
        MstRarityEnum.R => Hud.CardFrameR,
        MstRarityEnum.SR => Hud.CardFrameSR,
        MstRarityEnum.HR => Hud.CardFrameHR,
        _ => Hud.CardFrameN,
    };

    /// <summary>Eight small cards.</summary>
    private static void Hand(SKCanvas canvas)
    {
        string[] names = ["SlipperSquirrel", "CookieSoldier", "AcornArcher", "MushroomKnight", "HoneyLancer", "WolfCub", "CheeseHouse", "StargazerCat"];
        // Two rows of four around the middle. The remainder gives the column and the whole
        // division the row: i = 4 stands at x -1.5 * 46 = -69 and y 0.5 * 66 = 33, first in the
        // lower row. The formula is made for eight names; more would start a third row and no
        // longer be centred.
        for (var i = 0; i < names.Length; i++)
            Card(names[i], (i % 4 - 1.5f) * 46, (i / 4 - 0.5f) * 66, 52, 0)(canvas);
    }

    /// <summary>Somebody hurries to the right.</summary>
    private static Action<SKCanvas> Running(string name, float x, float y, float size) => canvas =>
    {
        // Two faint copies trail behind, the farther first so that the nearer covers it: 76 to the
        // left at a quarter of full strength, then 38 at half. With x 34 they stand at -42 and -4.
        for (var behind = 2; behind > 0; behind--)
        {
            using var faint = new SKPaint { Color = SKColors.White.Alpha(0.5f / behind) };
            // The layer fades the copy as a whole when it is restored, as the photo itself is
            // drawn at full strength.
            canvas.SaveLayer(faint);
            Figure(name, x - 38 * behind, y, size)(canvas);
            canvas.Restore();
        }

        // Last and without a layer, so the runner covers its copies.
        Figure(name, x, y, size)(canvas);
    };

    /// <summary>A sheet for so many days.</summary>
    private static Action<SKCanvas> Calendar(string days) => canvas =>
    {
        using var sheet = Brush.Round(-60, -62, 120, 130, 14);
        Brush.Solid(canvas, sheet, Tint.Paper, Line.Bold, 4);
        canvas.Save();
        // The red strip has square corners, and the clip gives it the round ones of the sheet.
        canvas.ClipPath(sheet, antialias: true);
        canvas.DrawRect(SKRect.Create(-60, -62, 120, 36), new SKPaint { Color = Tint.Berry });
        canvas.Restore();
        // The outline again, since the strip has been painted over its upper part. It comes after
        // the restore, or the clip would cut off its outer half.
        Brush.Stroke(canvas, sheet, Tint.Ink, Line.Bold);
        // Two rings that cross the sheet's upper edge at y -62, so they follow the outline.
        canvas.Draw("M-28,-74 L-28,-50 M28,-74 L28,-50", Tint.Ink, 9);
        Pen.Write(canvas, days, 0, 24, 76, Tint.Ink, line: 0);
    };

    /// <summary>Three tries, and the highest one shines.</summary>
    private static void BestOfThree(SKCanvas canvas)
    {
        foreach (var (x, height, color) in new[] { (-56f, 54f, Tint.Stone), (0, 108, Tint.Leaf), (56, 76, Tint.Stone) })
        {
            // All bars stand on y 74 and grow upwards from there: a height of 108 puts the top at
            // -34.
            using var bar = Brush.Round(x - 22, 74 - height, 44, height, 8);
            Brush.Solid(canvas, bar, color, Line.Bold, 3);
        }

        // Centred above the middle bar and painted after it, as the star's lower part overlaps the
        // bar's top. Its place is fixed, so it has to move if that height changes.
        IconStar.Put(canvas, 0, -54, 64);
    }

    /// <summary>
    /// Paints a scene of 220 by 200 around the origin. Painting uses it too, scaled down, so a
    /// change here shows in both pictures and must still fill the frame there.
    /// </summary>
    private static void Stadium(SKCanvas canvas)
    {
        Scene.Paint(canvas, SKRect.Create(-110, -100, 220, 200), Tint.Sky.Light(0.2f));
        Figure("ToyTower", -38, -12, 156)(canvas);
        Figure("MushroomKnight", 46, 34, 112)(canvas);
    }

    /// <summary>The same, hung on a wall.</summary>
    private static void Painting(SKCanvas canvas)
    {
        // The string comes first, so that the frame covers its lower ends.
        canvas.Draw("M-50,-46 L0,-78 L50,-46", Tint.Ink, 5);
        using var frame = Brush.Round(-76, -50, 152, 116, 8);
        canvas.Save();
        canvas.ClipPath(frame, antialias: true);
        // The frame reaches from y -50 to 66, so its middle is at 8. At 0.7 the stadium measures
        // 154 by 140, just enough to fill the 152 by 116 of the frame without a bare edge.
        canvas.Translate(0, 8);
        canvas.Scale(0.7f);
        Stadium(canvas);
        canvas.Restore();
        // After the restore, so that the clip doesn't cut off the outer half. Wood of 11 over ink
        // of 20 leaves a dark rim of 4.5 on both sides.
        Brush.Stroke(canvas, frame, Tint.Ink, 20);
        Brush.Stroke(canvas, frame, Tint.Wood, 11);
    }

    /// <summary>
    /// The ends are fixed, at (-10, 40) and (74, -44). Pages that use it place the one who draws
    /// near the first and a pencil, star or rival near the second, so moving the line means moving
    /// those as well.
    /// </summary>
    private static void DrawLine(SKCanvas canvas)
    {
        canvas.Draw("M-10,40 C40,70 80,40 74,-44", Tint.Ink, 20);
        canvas.Draw("M-10,40 C40,70 80,40 74,-44", Tint.Gold, 11);
    }

    /// <summary>
    /// Half-clear white, meant as a backdrop: painted after a figure it would lie over it.
    /// </summary>
    private static void Rays(SKCanvas canvas)
    {
        using var rays = Brush.Star(0, 0, 150, 34, 11);
        Brush.Fill(canvas, rays, Tint.White.Alpha(0.4f));
    }

    /// <param name="IsWay">Each step leads to the next.</param>
    /// <param name="Steps">From the left.</param>
    private sealed record Page(bool IsWay, Step[] Steps);

    /// <summary>A drawing around the middle of its place, over a few words.</summary>
    private sealed record Step(Text Words, SKColor Ground, params Action<SKCanvas>[] Parts)
    {
        /// <summary>
        /// The box comes from Paint and is in units of the page, and so is the letter size. The
        /// parts work in their own units, between the save and the restore.
        /// </summary>
        public void Paint(SKCanvas canvas, SKRect box, bool isEnglish, float letters)
        {
            using var card = Brush.Round(box, Radius.Control);
            Brush.Solid(canvas, card, Tint.Paper, Line.Normal, 0, 0.6f);
            // Keeps 9 units at the top and the sides. Of a box 350 high the window takes 350 - 66
            // - 12 = 272, and 69 are left below it for the words.
            var view = SKRect.Create(box.Left + 9, box.Top + 9, box.Width - 18, box.Height - Caption - 12);
            using var window = Brush.Round(view, Radius.Cell);
            Brush.Fill(canvas, window, Ground.Light(0.25f));
            canvas.Save();
            // Parts may reach past the window, and the clip cuts them off at its round corners.
            canvas.ClipPath(window, antialias: true);
            canvas.Translate(view.MidX, view.MidY);
            // The smaller ratio wins, so 200 by 190 units fit in any window. With two steps the
            // height decides, 272 / 190, about 1.43; with three the width does, 203 / 200, about
            // 1.02. A part therefore looks larger on a page with fewer steps.
            canvas.Scale(Math.Min(view.Width / 200, view.Height / 190));
            // All parts share one canvas, so a part that moves, scales or clips it must restore
            // it, as Card does, or the parts after it would be shifted too.
            Array.ForEach(Parts, part => part(canvas));
            canvas.Restore();
            // The outline comes after the restore, so the clip doesn't halve it and it covers the
            // edges of the parts.
            Brush.Stroke(canvas, window, Tint.Ink, Line.Thin);
            // 34 above the bottom of the box, about the middle of the strip below the window. The
            // size already fits the width, as Paint measured the same words in the same language.
            Pen.Write(canvas, Words.In(isEnglish), box.MidX, box.Bottom - Caption / 2 - 1, letters, Tint.Ink, line: 0);
        }
    }
}
