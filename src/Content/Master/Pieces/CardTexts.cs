/*
 * Gives the words printed on cards, looked up by card id, and the names of draw lines. The entries
 * lie in three private lists of this partial class, which All joins and Of searches. CardRows
 * takes one entry per card, adds the common headings and writes the Japanese halves into the row.
 * LineOf compares enum values by size and takes the first arm that fits, so its arms must stay in
 * ascending order, and a new line type falls into whichever range its number lies in; values above
 * the last bound count as a high throw.
 */
using System.Collections.Immutable;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstCardEnum;

namespace Qel.Content.Master.Pieces;

/// <summary>The texts of the cards: what they are good at, what to watch out for, and who they are.</summary>
public static partial class CardTexts
{
    /// <summary>
    /// The three headings are the same on every card that CardRows builds, towers included; this
    /// one stands above the text from Good.
    /// </summary>
    public static readonly Text GoodTitle = ("とくいなこと", "Strong point");
    /// <summary>
    /// Stands above the text from Weak.
    /// </summary>
    public static readonly Text WeakTitle = ("にがてなこと", "Weak point");
    /// <summary>
    /// Stands above the text from Story.
    /// </summary>
    public static readonly Text StoryTitle = ("どんな子？", "Who is it?");

    /// <summary>
    /// Must stay a property. The lists are static fields spread over several source files, whose
    /// initializers run in no guaranteed order between files; a static field here could read a list
    /// before it is filled, and enumerating a default ImmutableArray throws. The price is that each
    /// access copies all entries into a new collection, so code that loops should keep the result.
    /// </summary>
    public static IEnumerable<CardText> All => [.. _stars, .. _others, .. _towers];

    /// <summary>What a draw's line is called.</summary>
    public static Text LineOf(MstDrawActionTypeEnum line) => line switch
    {
        <= MstDrawActionTypeEnum.FREELINE_SOLID_ARROW => ("自由な線", "Free line"),
        <= MstDrawActionTypeEnum.STRAIGHT_SOLID_ARROW or MstDrawActionTypeEnum.FREELINE_AREALINE_POINT => ("まっすぐな線", "Straight line"),
        <= MstDrawActionTypeEnum.FREESTRAIGHT_SOLID_ARROW => ("ねらった所まで", "To a chosen point"),
        _ => ("山なりに投げる", "A high throw"),
    };

    /// <summary>
    /// Searches from the start on each call: stars first, then the others, then the towers. The
    /// first match wins if an id occurs twice, and an id without a text throws
    /// InvalidOperationException instead of giving null. Ids of variants are not a way in: CardRows
    /// asks with the id of the sheet and shares that text among them.
    /// </summary>
    public static CardText Of(MstCardEnum card) => All.First(text => text.Id == card);

    /// <summary>
    /// Each entry here has both DrawName and Draw, and none has a Name, so these cards are called
    /// after their first unit. The two draw texts are optional in CardText, so the compiler won't
    /// miss them: a card added here without them would get a row whose draw has no name or
    /// description. The name of its line is not written here but found from the unit's draw through
    /// LineOf.
    /// </summary>
    private static readonly ImmutableArray<CardText> _stars =
    [
        new(ALICE)
        {
            // Pairs are Japanese first, then English, here as in the other lists. The draw texts
            // quote numbers that nothing checks against the draws themselves: 3 seconds of ice for
            // SNOWQUEEN, 5 seconds of paint for MIKUSA, 6 arrows for ARTEMIS, 8 bamboo shoots for
            // KAGUYA, 7 seconds for MARLIN and CASTLEIVY, 4 arrows for ROBIN, 4 nutcrackers for
            // FAUST and 2 seconds of stun for ZEUS. A change to such a draw needs a change to both
            // halves here. Good and Weak also state who can hit flyers, which depends on the
            // unit's attack.
            Good = ("小さな敵の列を、星でまとめてはじく。\n空もねらえる。", "Her star sweeps a whole row of small foes. She hits flyers too."),
            Weak = ("近づかれると、すぐにピンチ。", "Anyone who gets close to her."),
            Story = ("毎晩、屋根の上で星に名前をつけている。", "Every night she sits on the roof and gives the stars names."),
            DrawName = ("ながれ星ロード", "Shooting Star Road"),
            Draw = ("ひいた線にそって星が走り、ふれた敵をはじく。", "A star runs along your line and knocks back all it touches."),
        },
        new(PANDORA)
        {
            Good = ("箱がはじけて、まわりの敵をまとめてびっくりさせる。空もOK。", "Boxes that burst among a crowd, on the ground or in the air."),
            Weak = ("じょうぶな敵に、ふところへ入られること。", "Sturdy foes who come close."),
            Story = ("中身は、自分でもわすれている。だから毎日がたんじょうび。", "Forgot what's inside, so every day is a birthday."),
            DrawName = ("とくきゅう便", "Express Delivery"),
            Draw = ("線にそって箱がすべり、着いた所ではじける。", "A parcel slides along your line and bursts at its end."),
        },
        new(AMATERAS)
        {
            Good = ("一直線にならんだ敵を、光で遠くへ押しもどす。", "Foes in a straight line: her light pushes them far back."),
            Weak = ("ひとりだと守りがうすい。\nかこまれないように。", "Being surrounded. She needs a guard."),
            Story = ("せなかの鏡をみがくのが、朝いちばんの仕事。", "Her first job each morning is to polish the mirror on her back."),
            DrawName = ("ひだまりビーム", "Sunbeam"),
            Draw = ("まっすぐな光が敵をつらぬき、押しもどす。", "A straight beam pierces foes and pushes them back."),
        },
        new(PETER)
        {
            Good = ("なかまのところへ飛んでいき、元気にする。", "Flying to friends and cheering them on."),
            Weak = ("弓やてっぽうにとても弱い。", "Archers and popguns."),
            Story = ("風のむくまま。おとなになるのは、来年でいい。", "Goes where the wind goes. Growing up can wait another year."),
            DrawName = ("わた毛のそよ風", "Dandelion Breeze"),
            Draw = ("線の先まで飛び、まわりのなかまをはやくする。", "Flies to the end of your line and makes friends there faster."),
        },
        new(GENJOU)
        {
            Good = ("前に立つなかまを、いやして長もちさせる。", "Keeping the front line on its feet."),
            Weak = ("空の敵には手がとどかない。", "Flyers: he can't reach them."),
            Story = ("あせらない、いそがない。お茶がさめても気にしない。", "Never hurries, not even when his tea gets cold."),
            DrawName = ("はすの葉のいやし", "Lotus Leaf Rest"),
            Draw = ("えらんだ場所のなかまを、しばらくいやしつづける。", "Heals friends in the chosen circle for a while."),
        },
        new(ATHENE)
        {
            Good = ("たてでしのぎ、遠くの集団へやりを投げこむ。", "Standing firm behind the shield and throwing spears at crowds."),
            Weak = ("空からの火と、すばやいオオカミ。", "Fire from above and fast wolves."),
            Story = ("夜の見まわりは、まかせなさい。昼はねむい。", "Night watch is no trouble. Mornings are."),
            DrawName = ("まいおりるやり", "Falling Spear"),
            Draw = ("ねらった所へやりを投げ、まわりごと大ダメージ。", "Throws a spear that hits everybody around its mark."),
        },
        new(CENDRILLON)
        {
            Good = ("すべるように敵の間をぬけ、うしろの弓つかいまでとどく。", "Gliding through a crowd to the archers behind it."),
            Weak = ("まとめてなぐる相手と、空の敵。", "Fighters who hit everybody at once, and flyers."),
            Story = ("くつは片方なくしても、もう片方ですべれる。", "If she loses one slipper, she glides on the other."),
            DrawName = ("真夜中のワルツ", "Midnight Waltz"),
            Draw = ("線の先まで一気にすべり、通り道の敵をたおす。", "Dashes along your line and strikes all on the way."),
        },
        new(SNOWQUEEN)
        {
            Good = ("いそぐ敵ほど、こおらせるとよくきく。", "Freezing those who are in a hurry."),
            Weak = ("ダメージは小さめ。とどめはなかまに。", "Finishing them off: leave that to your friends."),
            Story = ("かき氷はシロップなし、と決めている。", "Takes her shaved ice plain, thank you."),
            DrawName = ("カチコチのまほう", "Deep Freeze"),
            Draw = ("えらんだ場所の敵を、3秒こおらせる。", "Freezes foes in the chosen circle for 3 seconds."),
        },
        new(HEARTQUEEN)
        {
            Good = ("敵のまんなかに、クッキーのへいたいをよびだす。", "Dropping cookie soldiers into the enemy's middle."),
            Weak = ("まとめてなぐる相手には、おやつが足りない。", "Those who hit everybody at once."),
            Story = ("おやつの時間におくれた者は、首…かざりを没収！", "Late for tea? Off with your… necklace!"),
            DrawName = ("空とぶケーキ", "Flying Cake"),
            Draw = ("投げたケーキから、クッキーのへいたいが3人とびだす。", "Throws a cake from which 3 cookie soldiers jump."),
        },
        new(SCARLET)
        {
            Good = ("見えないまましのびより、うしろの弓つかいをたおす。", "Sneaking up unseen on whoever stands at the back."),
            Weak = ("見つかったあとの、正面からのけんか。", "A fair fight once she is seen."),
            Story = ("かごの中身は、ひみつ。かぎは、ひろった。", "What's in the basket? A secret. The key? Found it."),
            DrawName = ("ひとっとび", "Big Leap"),
            Draw = ("ねらった所へとびおり、まわりの敵にダメージ。", "Leaps to your mark and hits everybody there."),
        },
        new(MIKUSA)
        {
            Good = ("せまい道に色をぬって、集団を足止め。", "Painting a narrow way so that crowds think twice."),
            Weak = ("空の敵は、えのぐをよけていく。", "Flyers: his own shots can't reach them."),
            Story = ("世界はまだ、下ぬりがおわったところ。", "The world? Just the first coat so far."),
            DrawName = ("ひりひりペイント", "Prickly Paint"),
            Draw = ("線にそってぬった場所が、敵を5秒いためつづける。", "The band you paint hurts foes for 5 seconds."),
        },
        new(ARTEMIS)
        {
            Good = ("とおくから、空も地上もねらいうち。", "Picking off anyone from afar, on the ground or in the air."),
            Weak = ("足のはやい敵に、ふところへ入られること。", "Fast foes who slip in close."),
            Story = ("三日月の夜は、つのが少しかるい。", "On crescent nights her antlers feel lighter."),
            DrawName = ("月のしずく矢", "Moondrop Arrows"),
            Draw = ("6本の矢が円の中の敵をねらい、しびれさせる。", "6 arrows seek foes in the circle and stun them."),
        },
        new(LAKSHMI)
        {
            Good = ("なかまに、もう一度ドローさせる。", "Giving a friend one more line."),
            Weak = ("ひとりでは何もおこらない。", "Being alone: there is nobody to help."),
            Story = ("鼻にとまったちょうちょのために、くしゃみをがまん中。", "Holding back a sneeze for the butterfly on her trunk."),
            DrawName = ("しあわせのおすそわけ", "A Share of Luck"),
            Draw = ("近くのなかまのドローを、すぐにためてあげる。", "Lets a nearby friend draw again at once."),
        },
        new(ALICESHADOW)
        {
            Good = ("大きな月をゆっくりころがして、列ごとおしのける。空もねらえる。", "Rolls a big moon slowly through a whole row. She hits flyers too."),
            Weak = ("足のはやい敵。\n月が着くころには、もういない。", "Fast foes: they are gone before the moon arrives."),
            Story = ("ねむれない子には、朝まで付きあってくれる。", "Keeps everybody company who can't sleep."),
            DrawName = ("お月さまころがし", "Rolling Moon"),
            Draw = ("長くひいた線の上を大きな月がころがり、敵をはねとばす。", "A big moon rolls along a long line and throws foes aside."),
        },
        new(KAGUYA)
        {
            Good = ("よこに広がった集団を、下からつきあげる。", "Poking a wide group from below."),
            Weak = ("少ない強敵には、タケノコがもったいない。", "A single strong foe."),
            Story = ("きものは十二まい。おやつは十三回。", "Twelve layers of kimono, thirteen snacks a day."),
            DrawName = ("にょきにょきタケノコ", "Bamboo Pop-up"),
            Draw = ("四角の中の敵の足もとから、タケノコが8本とびだす。", "8 bamboo shoots spring up under foes in the rectangle."),
        },
        new(BASTET)
        {
            Good = ("くるくる回って、まわりの小さな敵をなぎはらう。", "Whirling through small foes on all sides."),
            Weak = ("空の敵には、リボンがとどかない。", "Flyers: the ribbon can't reach them."),
            Story = ("本番前は、しっぽのしまを一本ずつ数えて落ちつく。", "Counts the rings of its tail to calm down before a show."),
            DrawName = ("リボンつむじ", "Ribbon Twirl"),
            Draw = ("線の先まで回りながら進み、ふれた敵をはじきとばす。", "Twirls along your line and flings away all it touches."),
        },
        new(JEANNE)
        {
            Good = ("だいじな一瞬、なかまをまもりぬく。", "Keeping friends safe for one important moment."),
            Weak = ("時間かせぎをされると、はたがさがる。", "Foes who simply wait."),
            Story = ("こわくない。こわくないもん。ほら、行くよ！", "Not scared. Not scared at all. Come on, let's go!"),
            DrawName = ("まもりのはた", "Banner of Courage"),
            Draw = ("円の中のなかまは、しばらくダメージを受けない。", "Friends in the circle can't be hurt for a moment."),
        },
        new(SIRENETTA)
        {
            Good = ("着いたとたんになかまをいやし、波で敵をおしながす。", "Healing on arrival and washing foes away."),
            Weak = ("空の敵には、波がとどいても貝がらがとどかない。", "Flyers: her own shots can't reach them."),
            Story = ("ねむるときは、となりの子と手をつなぐ。", "Holds hands with whoever sleeps next to her."),
            DrawName = ("ざぶーん！", "Splash!"),
            Draw = ("よこ長の大波が、敵にダメージを与えておしもどす。", "A wide wave hits foes and pushes them back."),
        },
        new(ARTHUR)
        {
            Good = ("敵のれつを切りひらき、先頭でみんなをひっぱる。", "Leading from the front and cutting through the line."),
            Weak = ("空の敵と、数でおしてくる相手。", "Flyers and sheer numbers."),
            Story = ("のろいはとけた。でも、はねるほうが楽しい。", "The spell is broken. Hopping is just more fun."),
            DrawName = ("王子のひとはね", "Royal Leap"),
            Draw = ("線の上をかけぬけ、着いた所で大きくなぎはらう。", "Charges along your line and lands with a mighty sweep."),
        },
        new(MARLIN)
        {
            Good = ("はやい敵を、ねばねばでのろのろに。", "Making fast foes slow and sticky."),
            Weak = ("とおくからうたれること。", "Being shot from afar."),
            Story = ("百さいまではかぞえた。あとは、わすれた。", "Counted to a hundred years, then lost track."),
            DrawName = ("ねばねばの森", "Sticky Woods"),
            Draw = ("円の中の敵の足とこうげきを、7秒おそくする。", "Slows foes in the circle for 7 seconds."),
        },
        new(HOOK)
        {
            Good = ("かくれた集団や建物に、まわりこんで花火をとどける。", "Sending a firework around the corner into crowds and houses."),
            Weak = ("空の敵。花火は地上せんもん。", "Flyers: his bombs are for the ground."),
            Story = ("夏のおわりがきらい。だから毎日が花火大会。", "Hates the end of summer, so every day is fireworks day."),
            DrawName = ("ねずみ花火", "Squib Surprise"),
            Draw = ("線の先まで花火が走って、ドカン！", "A firework runs to the end of your line. Boom!"),
        },
        new(PIPER)
        {
            Good = ("ひとりぼっちの強敵を、ネズミでとりかこむ。", "Surrounding a lonely strong foe with mice."),
            Weak = ("まとめてなぐる相手。", "Those who hit everybody at once."),
            Story = ("ネズミもおどる曲を書いた。ネコには内緒。", "Wrote a tune that makes mice dance. Don't tell the cat."),
            DrawName = ("ネズミのマーチ", "March of the Mice"),
            Draw = ("円のまわりから、ネズミがつぎつぎとびだす。", "Mice jump out around the circle, one after another."),
        },
        new(ABE)
        {
            Good = ("あいてにドローをさせない。", "Keeping enemies from drawing."),
            Weak = ("ドローを持たない、ふつうの力じまん。", "Plain strong fighters who never draw."),
            Story = ("葉っぱのお金は、つかえません。", "No, you can't pay with leaves."),
            DrawName = ("しずかにのおふだ", "Hush Charm"),
            Draw = ("円の中の敵は、ドローができなくなる。", "Foes in the circle can't draw."),
        },
        new(KOUMEI)
        {
            Good = ("ここぞという場面で、みんなをはやくする。", "Speeding everybody up when it counts."),
            Weak = ("ひとりのときは、ただの細い鳥。", "Being alone. Then it is just a thin bird."),
            Story = ("三手先まで読んだ。おやつは四手先。", "Thinks three moves ahead. Snacks are on move four."),
            DrawName = ("追い風のけい", "Tailwind Plan"),
            Draw = ("円の中のなかまの足とこうげきをはやくする。", "Friends in the circle walk and strike faster."),
        },
        new(BIKOU)
        {
            Good = ("なかまのまん中へとびこんで、ドンとはげます。", "Leaping among friends and drumming them on."),
            Weak = ("空の敵と、ねばねばの道。", "Flyers and sticky roads."),
            Story = ("おなかのふくろには、ばちが六本と、おにぎりが一つ。", "In its pouch: six drumsticks and a rice ball."),
            DrawName = ("ジャンプでドン！", "Leap and Boom"),
            Draw = ("ねらった所へとびおり、敵をたたいて、なかまをはやくする。", "Lands on your mark with a boom: it hurts foes and speeds up friends."),
        },
        new(DJINN)
        {
            Good = ("大きくて強いあいてほど、じっくりとかす。", "Melting big strong foes, slowly but surely."),
            Weak = ("小さな敵がたくさん来ると、手がまわらない。", "Many small foes at once."),
            Story = ("ねがいは三つまで。おかわりは何ばいでも。", "Three wishes, unlimited refills."),
            DrawName = ("あつあつビーム", "Piping Hot Beam"),
            Draw = ("ねらった所にビームをあて、だんだん強くする。", "Holds a beam on your mark that grows stronger and stronger."),
        },
        new(KIBITU)
        {
            Good = ("三びきのおともと、タワーまでまっしぐら。", "Running at towers with three loyal friends."),
            Weak = ("まとめてなぐられると、おともがころぶ。", "Those who hit everybody at once."),
            Story = ("おともになった理由？ おだんごじゃなくて、どんぐり。", "Why do they follow? Not for dumplings. For acorns."),
            DrawName = ("どんぐりころころ", "Rolling Acorn"),
            Draw = ("ころがるどんぐりは、当たるたびに強くなる。", "A rolling acorn that hits harder with every foe."),
        },
        new(ROBIN)
        {
            Good = ("空の敵と、遠くのまと。", "Flyers and faraway targets."),
            Weak = ("たてと、しのびよる敵。", "Shields and sneaky foes."),
            Story = ("ねらうときだけ、片目をつぶる。かっこいいから。", "Closes one eye to aim. It looks good."),
            DrawName = ("四連うち", "Four in a Row"),
            Draw = ("まっすぐ4本の矢をつづけてうつ。", "Shoots 4 piercing arrows one after another."),
        },
        new(FAUST)
        {
            Good = ("本の中から、くるみのへいたいをよんで守りをかためる。", "Calling nutcrackers out of a book to hold the line."),
            Weak = ("火と、まとめてなぐる相手。", "Fire and those who hit everybody at once."),
            Story = ("おもしろい本は、さいごのページまで食べる。", "Devours a good book to the very last page."),
            DrawName = ("とびだす絵本", "Pop-up Book"),
            Draw = ("えらんだ場所に、くるみのへいたいが4人あらわれる。", "4 nutcrackers step out where you choose."),
        },
        new(VISHNU)
        {
            Good = ("一度のドローを、二度たのしめる。", "Drawing twice in one go."),
            Weak = ("空の敵には、わっかがとどかない。", "Flyers: the rings pass below them."),
            Story = ("わっかは七つ。数えたら、いつもひとつ足りない。", "Seven rings. One is always missing."),
            DrawName = ("くるくるわなげ", "Ring Toss"),
            Draw = ("わっかが止まったら、そこからもう一度線がひける。", "When the ring stops, draw again from there."),
        },
        new(ANUBIS)
        {
            Good = ("道を砂場にして、足をひっぱる。", "Turning the road into a sandpit."),
            Weak = ("空の敵は、すなをふまない。", "Flyers never touch the sand."),
            Story = ("くずれても、なにかがおきあがる。", "If it crumbles, something else gets up."),
            DrawName = ("ずぶずぶ砂場", "Sinking Sandpit"),
            Draw = ("四角い砂場が、中の敵をおそくする。", "A rectangle of sand slows foes inside."),
        },
        new(ZEUS)
        {
            Good = ("集まった敵に、かみなりひとつ。", "One thunderbolt for a whole crowd."),
            Weak = ("ねだんが高い。\nばらばらに来られると、もったいない。", "Foes who come one by one. He is expensive."),
            Story = ("かみなりは、おなかの音だったりする。", "Sometimes the thunder is just his tummy."),
            DrawName = ("どんどこサンダー", "Drumroll Thunder"),
            Draw = ("円の中の敵に大ダメージ。しかも2秒しびれる。", "Great damage in the circle, and 2 seconds of stun."),
        },
        new(SUSANO)
        {
            Good = ("大きないかりのひとふりで、前の敵をまとめてなぎたおす。", "One swing of the anchor fells everybody in front."),
            Weak = ("空の敵と、じわじわくるビーム。", "Flyers and slow beams."),
            Story = ("いかりは持つもの。おこったことは、一度もない。", "Carries an anchor, never a grudge."),
            DrawName = ("いかりをおろせ！", "Drop the Anchor"),
            Draw = ("投げたいかりが敵をつらぬき、落ちた所で大波になる。", "Throws the anchor through all foes on its way. A wave breaks where it lands."),
        },
        new(ODIN)
        {
            Good = ("着くなり地面をゆらし、敵の列へまっすぐつっこむ。", "Shakes the ground on arrival and runs straight through the line."),
            Weak = ("空の小さな敵。\nこおらされるのもにがて。", "Small flyers, and being frozen."),
            Story = ("片目でねむり、片目で見ている。どちらがどちらかは、ひみつ。", "One eye sleeps, one keeps watch. Which is which? A secret."),
            DrawName = ("なだれダッシュ", "Avalanche Run"),
            Draw = ("線の上を地ひびきたててかけぬけ、着いた所でふみならす。", "Thunders along your line and ends it with a mighty stamp."),
        },
        new(CASTLEIVY)
        {
            Good = ("道をツタだらけにして、敵の足をからめとる。空もうてる。", "Covering the road with ivy that holds foes back. Shoots at flyers too."),
            Weak = ("とても歩みがおそい。\n遠くからのたいほうもにがて。", "Very slow, and an easy mark for cannons."),
            Story = ("引っこしは、したことがない。いつも家にいるから。", "Has never moved house. It is always at home."),
            DrawName = ("のびのびツタの道", "Ivy Lane"),
            Draw = ("ひいた線にツタがしげり、地上の敵を7秒おそくする。", "Ivy grows along your line and slows foes on the ground for 7 seconds."),
        },
        new(FORTBRICKS)
        {
            Good = ("線をひけば、とりでごと引っこし。\n空もねらえる。", "Moving house, cannons and all. Hits flyers too."),
            Weak = ("建物をねらうたいほうや力もち。", "Those who love to break things from afar."),
            Story = ("赤いつみきをぬいてはいけません。", "Never pull out the red block."),
            DrawName = ("おひっこし", "Moving Day"),
            Draw = ("線の先まで動いて、そこから守る。", "Moves to the end of your line and guards from there."),
        },
        new(GARUDA)
        {
            Good = ("地上の集団を、風であつめてなぎはらう。", "Gathering a ground crowd with wind, then sweeping it away."),
            Weak = ("空をうてる弓つかいがならぶこと。", "A row of archers."),
            Story = ("風がない日は、自分でまわす。", "No wind today? Then it spins them itself."),
            DrawName = ("ぐるぐるつむじ風", "Whirly Wind"),
            Draw = ("たつまきが敵をすいよせ、いためつづける。", "A whirlwind pulls foes in and hurts them."),
        },
    ];
}
