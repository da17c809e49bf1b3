/*
 * Holds the texts of the tower cards, one of the three lists that CardTexts.All joins. Towers have
 * their own ids, cast to MstCardEnum so that they fit the same CardText and the same lookup as
 * other cards. CardRows makes the same cast when it builds a tower's card, and the two numbers
 * must agree.
 */
using System.Collections.Immutable;
using Qel.Shared.Master;

namespace Qel.Content.Master.Pieces;

public static partial class CardTexts
{
    /// <summary>
    /// The ids run from 50002 to 50012 without a gap. A tower that gets a league, and with it a
    /// card, needs an entry here, or CardTexts.Of throws while the rows are built. Name is left out
    /// on purpose of the lookup: the tower's card takes its name from the cast and doesn't read one
    /// from here.
    /// </summary>
    private static readonly ImmutableArray<CardText> _towers =
    [
        new((MstCardEnum)50002)
        {
            // Many of these sentences compare towers with each other: 50005 shoots harder than any
            // other, 50006 sees farther, and this one hits like the rest. Changing one tower's
            // numbers can therefore make another's text untrue. Amounts are written by hand too,
            // such as the 20 seconds of 50003, the three sproutlings of 50004 and the pairs of
            // 50012.
            Good = ("とにかくじょうぶ。まもりたい道に。", "Very sturdy, for the lane you fear for."),
            Weak = ("こうげきは、ふつうのタワーと同じ。", "It hits no harder than any other tower."),
            Story = ("おじいちゃんの代から、かたむいたことがない。", "Hasn't leaned since grandpa's days."),
        },
        new((MstCardEnum)50003)
        {
            Good = ("20秒ごとに、MPをひとつぶくれる。", "A drop of MP every 20 seconds."),
            Weak = ("こわされると、しずくも止まる。", "No tower, no drops."),
            Story = ("朝つゆを、こつこつためている。", "Saves the morning dew, drop by drop."),
        },
        new((MstCardEnum)50004)
        {
            Good = ("めばえっこが、いちどに3人出てくる。", "Three sproutlings at a time."),
            Weak = ("まとめてなぐる敵が来ると、にぎやかなだけ。", "Those who hit everybody at once."),
            Story = ("水やりは、みんなでじゅんばんに。", "They take turns with the watering can."),
        },
        new((MstCardEnum)50005)
        {
            Good = ("どのタワーよりも、つよくうつ。", "Shoots harder than any other tower."),
            Weak = ("じょうぶさは、ふつうのタワーと同じ。", "It is no sturdier than the others."),
            Story = ("ねるときも、耳せんがいる。", "Earplugs are provided."),
        },
        new((MstCardEnum)50006)
        {
            Good = ("だれよりも遠くを見て、遠くをうつ。", "Sees and shoots farther than the others."),
            Weak = ("せが高いぶん、すこしもろい。", "Tall and a little fragile."),
            Story = ("海が見えるらしい。森なのに。", "They say you can see the sea. In a forest."),
        },
        new((MstCardEnum)50007)
        {
            Good = ("雪玉に当たった敵は、のろのろに。", "Its snowballs make foes slow."),
            Weak = ("ダメージは、ひかえめ。", "They don't hurt much."),
            Story = ("夏でもとけない。見はりがかき氷を食べるから。", "It never melts, though the guards keep eating it."),
        },
        new((MstCardEnum)50008)
        {
            Good = ("めばえっこのかわりに、空とぶミツバチが出てくる。", "Sends flying lancers in place of sproutlings."),
            Weak = ("つぎの一ぴきまで、時間がかかる。", "It takes its time for the next one."),
            Story = ("かべをなめないでください。", "Please don't lick the walls."),
        },
        new((MstCardEnum)50009)
        {
            Good = ("ぜんまいネズミが、つぎつぎに走りだす。", "Wind-up mice, again and again."),
            Weak = ("ネズミは体当たりができない。", "Mice don't rush at towers."),
            Story = ("いつも5分すすんでいる。", "Always five minutes fast."),
        },
        new((MstCardEnum)50010)
        {
            Good = ("はじけるたまで、集団をはらいのける。", "Bursting shots for whole crowds."),
            Weak = ("つぎのたままで、すこし長い。", "A little slow to reload."),
            Story = ("上から、長男、次男、ハロウィン。", "From the top: Jack, Pip and Boo."),
        },
        new((MstCardEnum)50011)
        {
            Good = ("近づく敵を、ふーっとおしもどす。", "Puffs foes away from the door."),
            Weak = ("重い敵は、びくともしない。", "Heavy foes don't mind."),
            Story = ("せんたくものが、すぐかわく。", "The laundry dries in no time."),
        },
        new((MstCardEnum)50012)
        {
            Good = ("くるみのへいたいがふたりずつ、きちんと出発する。", "Two proper nutcrackers at a time."),
            Weak = ("くるみのへいたいは体当たりをしない。", "Nutcrackers never rush at towers."),
            Story = ("もう半分のからは、舟になった。", "The other half became a boat."),
        },
    ];
}
