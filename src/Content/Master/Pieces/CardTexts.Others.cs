/*
 * Holds the texts of the cards that have no draw described, as one of the three lists that
 * CardTexts.All joins. Each entry is found by its card id through CardTexts.Of, and CardRows
 * copies the Japanese halves into the card rows. Good, Weak and Story are required, so leaving one
 * out doesn't compile; a missing entry shows only when the lookup throws. The English half of a
 * Name matters as well, since the picture's name is made from it.
 */
using System.Collections.Immutable;
using static Qel.Shared.Master.MstCardEnum;

namespace Qel.Content.Master.Pieces;

public static partial class CardTexts
{
    /// <summary>
    /// Name is set only for MOUSETEAM, TRUMPTEAM and GRYPHONTEAM; the other cards are called after
    /// their first unit. No entry here has DrawName or Draw, so these cards get null for both.
    /// Order within the list has no effect on lookups as long as ids are not repeated; of two
    /// entries with the same id, the earlier one would win.
    /// </summary>
    private static readonly ImmutableArray<CardText> _others =
    [
        new(MOUSE)
        {
            // In each pair Japanese comes first and English second; both are strings, so a swapped
            // pair compiles and shows the wrong language. A \n breaks the line by hand, and occurs
            // only in the Japanese halves. Numbers in the sentences are plain text, not read from
            // the unit tables: the 4 seconds of HOUSEMOUSE, the 5 seconds of FRANKEN, the six mice
            // of MOUSETEAM or the threefold crash that only the Japanese text of MOUSECAR
            // mentions. Whoever changes such a number in the tables has to change it here in both
            // languages.
            Good = ("安くてはやい。\nひとりの強敵の気をそらす。", "Cheap, fast and great at distracting one strong foe."),
            Weak = ("まとめてなぐられると、ひとたまりもない。", "Those who hit everybody at once."),
            Story = ("ねじがきれる前に、とにかく走る。", "Run first, unwind later."),
        },
        new(MOUSETEAM)
        {
            Name = ("ぜんまいネズミパレード", "Wind-up Mouse Parade"),
            Good = ("6ぴきいっせいに、きょじんや弓つかいをかこむ。", "Six at once around an archer or a giant."),
            Weak = ("火と、大きなハンマー。", "Fire and big hammers."),
            Story = ("整列は、ねじをまく順番。", "They line up in the order they were wound."),
        },
        new(SOLDIERTRUMPET)
        {
            Good = ("ラッパで近くのタワーをせかし、めばえっこをどんどん送り出す。", "The trumpet hurries the nearest tower's waves along."),
            Weak = ("ひとりで前に出ると、すぐにたおれる。", "Walking ahead alone."),
            Story = ("れんしゅうは、おひるねのあとで。", "Please practise after nap time."),
        },
        new(SOLDIERCAP)
        {
            Good = ("めばえっこの体当たりを、強く遠くする。", "Makes the sproutlings' rush longer and stronger."),
            Weak = ("空の敵と、しのびよる敵。", "Flyers and sneaky foes."),
            Story = ("くんしょうは、くるみを百こ割ったしるし。", "The medal is for one hundred cracked walnuts."),
        },
        new(TRUMPSWORD)
        {
            Good = ("3人がかりで、ひとりの敵をかこむ。", "Three against one."),
            Weak = ("まとめてなぐる相手。", "Those who hit everybody at once."),
            Story = ("雨の日は出番なし。しけるから。", "Never marches in the rain. Too soggy."),
        },
        new(TRUMPARC)
        {
            Good = ("うしろから、空も地上もねらえる。", "Shooting from behind, at the ground and the sky."),
            Weak = ("すばやい敵に近づかれること。", "Fast foes up close."),
            Story = ("矢の先は、自分でかじってとがらせた。", "They nibble their arrows sharp."),
        },
        new(TRUMPTEAM)
        {
            Name = ("おやつパレード", "Snack Parade"),
            Good = ("前はクッキー、うしろはどんぐり。\nなんでもこなす。", "Cookies in front, acorns behind: ready for anything."),
            Weak = ("ひとかたまりなので、火や雷によわい。", "Fire and thunder: they stand close together."),
            Story = ("えんそくは、家に帰るまでがパレードです。", "The parade isn't over until everybody is home."),
        },
        new(CLOWN)
        {
            Good = ("投げた玉がはじけて、まわりの敵にも当たる。", "Juggling balls that burst among small foes."),
            Weak = ("じょうぶなひとりの敵。", "One sturdy foe."),
            Story = ("玉は五つ。ひとつはリンゴ。", "Five balls. One of them is an apple."),
        },
        new(CLOWNBALLOON)
        {
            Good = ("空からまっすぐタワーへ。\nおちても、ばくだんが残る。", "Floating straight to a tower. If it pops, the bomb drops."),
            Weak = ("弓とてっぽう。", "Archers and popguns."),
            Story = ("下は見ない。ぜったい見ない。", "Don't look down. Don't look down."),
        },
        new(MUMMY)
        {
            Good = ("ほうたいを投げて、はやい敵をおそくする。", "Throws bandages that slow fast foes."),
            Weak = ("おおぜいと、空の敵。", "Many foes and flyers."),
            Story = ("けがはしていない。あったかいから巻いてるだけ。", "Not hurt. It is just cosy."),
        },
        new(PIRATE)
        {
            Good = ("ひとりずつ、遠くからしっかりうちぬく。", "Solid shots from afar, one foe at a time."),
            Weak = ("とびつかれると、なにもできない。", "Anyone who jumps on it."),
            Story = ("おふろのせかいでは、ちょっとした有名人。", "Quite famous, in bathtubs."),
        },
        new(VALKYRIE)
        {
            Good = ("空からするどいひと突き。\n重い敵によくきく。", "One sharp stab from the air. Great against heavy foes."),
            Weak = ("弓のれつにとびこむこと。", "Flying into a row of archers."),
            Story = ("一秒に八十回はばたく。あいさつも八十回。", "Eighty wingbeats a second, and eighty hellos."),
        },
        new(SIREN)
        {
            Good = ("歌声が一列の敵をおしもどす。\n池もすいすい。", "Songs push back a whole row. Swims across ponds."),
            Weak = ("もっと遠くからうつ敵。", "Those who shoot from farther away."),
            Story = ("アンコールのほうが、本番より長い。", "The encore is longer than the show."),
        },
        new(ASSASSIN)
        {
            Good = ("見えないまま近づき、弓つかいをびっくりさせる。", "Walks up unseen and surprises archers."),
            Weak = ("おおぜいの中では、かくれきれない。", "Crowds: nowhere to hide."),
            Story = ("しっぽは、あまり遠くへおいてこないこと。", "Rule one: don't lose your tail."),
        },
        new(YGGDOLL)
        {
            Good = ("立っているだけで、ときどきMPをくれる。", "Gives you a little MP just by being there."),
            Weak = ("かけっこの速い敵に、すぐつかまる。", "Fast runners."),
            Story = ("鼻歌をうたうと、あたまの花がひらく。", "Hums until the flower on its head opens."),
        },
        new(YGGARC)
        {
            Good = ("うしろから矢をうちながら、ときどきMPをくれる。", "Shoots from behind, and now and then gives you MP."),
            Weak = ("足のはやい敵に、すぐつかまる。", "Fast foes who catch it."),
            Story = ("かざりつけは、一年中はずさない主義。", "Keeps its decorations up all year."),
        },
        new(PIRATECAP)
        {
            Good = ("着くなりドカン。\nそのあとも空と地上をうてる。", "Arrives with a bang, then shoots at ground and sky."),
            Weak = ("すばやいオオカミと、よろいのナイト。", "Fast wolves and armoured knights."),
            Story = ("宝の地図は、おふろの湯気で読めなくなった。", "The treasure map got wet. It was bath time."),
        },
        new(RUNNER)
        {
            Good = ("わき目もふらずタワーへ。\nたおれた所はインクで、ドローをじゃま。", "Runs straight at towers. Its ink spill keeps foes from drawing."),
            Weak = ("足をおそくされること。", "Being slowed down."),
            Story = ("ゴールテープは、いつも自分で持っていく。", "Always brings its own finish line."),
        },
        new(KNIGHTWHITE)
        {
            Good = ("一対一なら、だれにも負けにくい。", "One against one."),
            Weak = ("おおぜいと、空の敵。", "Many foes and flyers."),
            Story = ("雨上がりは、すこし背がのびる。", "Grows a little after every rain."),
        },
        new(KNIGHTTABLE)
        {
            Good = ("きねのひとつきで、集団をぺったんこ。", "One swing of the mallet flattens a crowd."),
            Weak = ("空の敵には、きねがとどかない。", "Flyers: the mallet can't reach them."),
            Story = ("もちをつく手は休めない。敵もまざってるけど。", "Keep pounding the rice! Oh, that was a foe."),
        },
        new(KNIGHTHOLY)
        {
            Good = ("かたい、強い、どうどうと進む。", "Sturdy, strong and straight ahead."),
            Weak = ("安いおおぜいに、足を止められる。", "Many cheap foes in the way."),
            Story = ("つのは、毎朝みつでみがく。", "Polishes its horn with honey every morning."),
        },
        new(SHIELDGREEK)
        {
            Good = ("ボタンのたては、どんなに強いこうげきも一度は止める。", "A button stops one hit, however hard."),
            Weak = ("火のように、つづけて来るこうげき。", "Hit after hit after hit."),
            Story = ("なくしたボタン、ここにいたの。", "So that's where the lost buttons went."),
        },
        new(PIG)
        {
            Good = ("2ひきで前に立つ。\n安くて、思ったよりかたい。", "Two in front for a small price, and tougher than they look."),
            Weak = ("まとめてなぐる相手と、空の敵。", "Those who hit everybody at once, and flyers."),
            Story = ("夢は、いつか満腹になること。", "They dream of being full one day."),
        },
        new(SHIELDSOLDIER)
        {
            Good = ("なべぶたが割れるまで、びくともしない。", "Doesn't budge until the lid breaks."),
            Weak = ("手数の多い相手。", "Many quick hits."),
            Story = ("今夜のごはんは、ふたなしです。", "Dinner tonight comes without a lid."),
        },
        new(WOLFPOP)
        {
            Good = ("3びきでいっせいにとびつく。はやい！", "Three at once, and fast!"),
            Weak = ("まとめてなぐる相手。", "Those who hit everybody at once."),
            Story = ("遠ぼえは、まだ「わふっ」。", "Their howl is still a \"wuff\"."),
        },
        new(PIRATESHIP)
        {
            Good = ("タワーも建物も、手のとどかない所からうつ。池もわたる。", "Shells towers from out of their reach. Crosses ponds."),
            Weak = ("まわりの敵は、まったく見えていない。", "It never looks at the foes beside it."),
            Story = ("せんは、ぬかないでください。", "Please don't pull the plug."),
        },
        new(PIGBOSS)
        {
            Good = ("前にいる敵を、まとめてふっとばす力もち。", "Sweeps away everybody in front."),
            Weak = ("空の敵と、じわじわくるビーム。", "Flyers and slow beams."),
            Story = ("こわい顔だが、子守りがうまい。", "Scary face, great babysitter."),
        },
        new(SIKIFIRE)
        {
            Good = ("とびついて、もえて、火の海を残す。", "Leaps, burns and leaves a patch of fire."),
            Weak = ("空の敵と、大きな敵。", "Flyers and big foes."),
            Story = ("折り目ただしく、もえつきる。", "Neatly folded, brightly burned."),
        },
        new(SIKIICE)
        {
            Good = ("とびついて、まわりをこおらせる。\n空もとどく。", "Leaps and freezes all around, flyers too."),
            Weak = ("とびつく前に、うたれること。", "Being shot before the leap."),
            Story = ("とけたら、また折ればいい。", "If it melts, fold another."),
        },
        new(SIKIDISDRAW)
        {
            Good = ("ドローのじゅんびをじゃまして、インクで口ふうじ。", "Breaks lines and silences foes with ink."),
            Weak = ("ドローしない、ふつうのへいたい。", "Plain soldiers who never draw."),
            Story = ("しーっ。", "Shh."),
        },
        new(TROJANHORSE)
        {
            Good = ("こわれても、中からボタンガードがふたり。", "Break it, and two guards jump out."),
            Weak = ("おおぜいのへいたいと、空の敵。", "Crowds and flyers."),
            Story = ("くすくす。…ばれてないよね？", "Giggle. They don't know, do they?"),
        },
        new(DEMON)
        {
            Good = ("現れたしゅんかん、まわりの敵をおどろかせる。", "Surprises everybody where it appears."),
            Weak = ("空をうてる敵。", "Those who shoot at the sky."),
            Story = ("いたずら日記は、もう七さつめ。", "On volume seven of its prank diary."),
        },
        new(MOUSECAR)
        {
            Good = ("まっすぐ走るほどはやくなり、体当たりは3ばい。", "The longer it drives, the harder it crashes."),
            Weak = ("おそくされたり、道をふさがれること。", "Slow roads and roadblocks."),
            Story = ("ねんりょうは、やねをひとかじり。", "Fuel: one bite of the roof."),
        },
        new(FAIRY)
        {
            Good = ("空から3びきで、ひとりの敵をかこむ。", "Three from above around one foe."),
            Weak = ("火と、はじける玉。\nひとつでぜんぶ落ちる。", "Fire and bursting balls: one hit drops them all."),
            Story = ("夜道のおともは、ただでひきうける。", "They walk you home at night, free of charge."),
        },
        new(ONI)
        {
            Good = ("敵に目もくれず、タワーをこわす。\nとにかくじょうぶ。", "Ignores everybody and breaks towers. Very sturdy."),
            Weak = ("かこまれても、やりかえさない。", "It never hits back."),
            Story = ("頭のお花に、水をあげてね。", "Please water the flower on its head."),
        },
        new(CLOWNKING)
        {
            Good = ("まわりをまとめてなぐり、たおれるとばくはつ。", "Hits all around, and goes out with a bang."),
            Weak = ("とても歩みがおそい。空の敵もにがて。", "Very slow, and helpless against flyers."),
            Story = ("玉のりはうまい。おりるのは、にがて。", "Great at riding the ball. Less so at getting off."),
        },
        new(WOLF)
        {
            Good = ("はやくて、手数が多い。\n前線をかきまわす。", "Fast paws and faster bites."),
            Weak = ("こおらされると、ただの毛皮。", "Being frozen."),
            Story = ("赤いずきんの子とは、いまは友だち。", "Friends with the hooded one these days."),
        },
        new(FRANKEN)
        {
            Good = ("たおれても、5秒でおきあがる。", "Falls down and gets up again after 5 seconds."),
            Weak = ("ねている間に、ねじをねらわれること。", "Being hit while it naps."),
            Story = ("目ざましは、かみなりの音。", "Its alarm clock is thunder."),
        },
        new(GRYPHON)
        {
            Good = ("空から、地上のだれにでもとどく。", "Comes from above, where many can't reach."),
            Weak = ("弓とてっぽう。", "Archers and popguns."),
            Story = ("やりの先は、はちみつ味。", "The tip of the lance tastes of honey."),
        },
        new(GRYPHONTEAM)
        {
            Name = ("やりミツバチトリオ", "Honey Squadron"),
            Good = ("3びきそろえば、きょじんもこわくない。", "Three of them aren't afraid of any giant."),
            Weak = ("火と雷は、まとめて当たる。", "Fire and thunder hit them all."),
            Story = ("8の字でとぶのは、気分がいいから。", "They fly in eights because it feels good."),
        },
        new(GRYPHONMOM)
        {
            Good = ("たおれても、はちみつのたまごから2ひき生まれる。", "Leaves a honey egg with two more lancers."),
            Weak = ("空をうてる敵がそろうこと。", "Many foes who shoot at the sky."),
            Story = ("おやつのはちみつは、いつも自分の分がない。", "Gives all the honey away. Every time."),
        },
        new(DRAGON)
        {
            Good = ("しゃっくりの火が、集団をまとめてこがす。", "Hiccups of fire singe whole crowds."),
            Weak = ("じょうぶな相手と、正確な弓つかい。", "Sturdy foes and good shots."),
            Story = ("はじめての火で、自分がいちばんおどろいた。", "Nobody was more surprised by the first flame."),
        },
        new(HOUSEMOUSE)
        {
            Good = ("ネズミが4秒ごとに出てくる。", "A mouse every 4 seconds."),
            Weak = ("まとめてなぐる相手が、そばに立つこと。", "Somebody with a hammer at the door."),
            Story = ("まどをかじると、へやがふえる。", "Nibble a window, gain a room."),
        },
        new(CASTLEQUEEN)
        {
            Good = ("クッキーのへいたいが、つぎつぎに出発する。", "Cookie soldiers march out one by one."),
            Weak = ("遠くからうたれること。", "Being shot from afar."),
            Story = ("おしろの大きさは、さくばんの食べのこしで決まる。", "As large as last night's leftovers."),
        },
        new(CAMELOT)
        {
            Good = ("つきうさぎを、なんども送りだす。", "Sends out a Moon Rabbit again and again."),
            Weak = ("ねだんが高く、動きだすまで長い。", "Its price. It needs time to pay off."),
            Story = ("おだんごは、月が見ているときだけ。", "Dumplings only while the moon is watching."),
        },
        new(HOUSEGRYPHON)
        {
            Good = ("空から、やりミツバチがとびたつ。", "Honey lancers take off from here."),
            Weak = ("弓つかいがまちかまえること。", "Archers waiting outside."),
            Story = ("ノックは、やさしく。", "Knock gently."),
        },
        new(HOUSESIKIFIRE)
        {
            Good = ("火のおりがみが、敵の列へとんでいく。", "Burning origami leap at the enemy line."),
            Weak = ("空の敵には、火がとどかない。", "Flyers: the fire stays below."),
            Story = ("赤い紙だけ、へりがはやい。", "The red paper always runs out first."),
        },
        new(WALLSTRAW)
        {
            Good = ("置くと、近くの敵がぽよんとはねる。\n道もふさぐ。", "Bounces foes away and blocks the road."),
            Weak = ("空の敵と、たいほう。", "Flyers and cannons."),
            Story = ("ふーっとふかれるのは、もうなれた。", "Quite used to being huffed and puffed at."),
        },
        new(VARISTOR)
        {
            Good = ("とても遠くの敵を、重い矢でねらう。", "Heavy bolts, very far away."),
            Weak = ("足もとのおおぜい。", "Many small foes at its feet."),
            Story = ("つるは、くもの糸をかりた。", "The string is on loan from a spider."),
        },
        new(CANON)
        {
            Good = ("小さな敵を、どんどんうちはらう。\n空もOK。", "Keeps small foes away, flyers too."),
            Weak = ("建物をねらう力もち。", "Those who love to break things."),
            Story = ("たまは、リスからしいれている。", "Ammunition by courtesy of the squirrels."),
        },
        new(PANDORABOX)
        {
            Good = ("こわすと大ばくはつ。\n敵をさそいこもう。", "A huge surprise for whoever breaks it."),
            Weak = ("遠くからこわされると、からぶり。", "Being broken from afar."),
            Story = ("ハンドルを、まわさないでください。", "Please don't turn the crank."),
        },
        new(CLOWNSTAGE)
        {
            Good = ("遠くの集団へ、パイをなげつづける。", "Pies for faraway crowds."),
            Weak = ("すぐそばと、空には投げられない。", "Flyers, and foes right at the stage."),
            Story = ("お客さんの顔に、まんてんの笑顔。とクリーム。", "A smile on every face. And cream."),
        },
        new(LAMPGENIE)
        {
            Good = ("ビームはだんだん強くなる。\nきょじんもとける。", "Its beam grows stronger. Even giants melt."),
            Weak = ("つぎつぎ来る小さな敵。", "One small foe after another."),
            Story = ("いつでも、いれたて。", "Always freshly brewed."),
        },
        new(YGGDTREE)
        {
            Good = ("守りぬけば、MPがどんどん実る。", "Keep it safe and MP grows on it."),
            Weak = ("立っているだけ。すぐねらわれる。", "It only stands there. Guard it."),
            Story = ("実がおちる音で、朝をしる。", "Knows it is morning by the sound of falling fruit."),
        },
    ];
}
