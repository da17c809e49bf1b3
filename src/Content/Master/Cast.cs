/*
 * Lists who and what appears in the game, with a Japanese name, an English name and an English
 * description for each entry. Roles is keyed by MstUnitEnum and is the list that Of searches.
 * Towers and Cannons are keyed by plain numbers instead, so Of can't find them; StageRows places
 * tower 50001 and cannon 1 on every stage by these same numbers. Everything here is fixed data
 * that is set once when the class is first used.
 */
using System.Collections.Immutable;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstUnitEnum;

namespace Qel.Content.Master;

/// <summary>
/// The cast of the toy theatre in the forest: animals, sweets, wind-up toys and paper folk. Families (wind-up mice,
/// nutcrackers, snacks, jesters, ducks, saplings, origami, bees) share a body and differ by what they wear and carry.
/// </summary>
public static class Cast
{
    /// <summary>
    /// The enum member is the key and the texts are free: KNIGHTTABLE is the Moon Rabbit and ZEUS
    /// the Thunder Lion. Look up an entry by its member, and don't derive one from the other. The
    /// headings within the list only help the reader. No entry records its group, so moving one to
    /// another group changes nothing but the order in which the list is read. Each unit should
    /// stand here once, because Of stops at the first match and would never return a second entry.
    /// CANON is a unit of its own and has nothing to do with the entry in Cannons.
    /// </summary>
    public static readonly ImmutableArray<Role> Roles =
    [
        // Small folk that towers and friends bring along.
        new(MINIONS, "めばえっこ", "Sproutling", "Tiny round seed with stubby feet and a wooden spoon; runs at towers head first", "leaf on its head"),
        new(SOLDIER, "くるみのへいたい", "Nutcracker", "Stiff wooden toy soldier with a big jaw and a toy musket", "tall hat"),
        new(MINIONDOG, "ぜんまいワンコ", "Clockwork Pup", "Tin puppy with a turning key in its back, ears flapping as it runs", "scarf"),
        new(MINIONMONKEY, "ぜんまいオサル", "Clockwork Monkey", "Tin monkey that bangs two cymbals, key in its back", "vest"),
        new(MINIONBIRD, "ぜんまいヒヨコ", "Clockwork Chick", "Tin chick that hops and flutters, key in its back", "little cap"),

        // Stars of the show: each has a draw.
        new(ALICE, "ほしよみネコ", "Stargazer Cat", "Orange cat in a purple robe, dreamy, with a star on a wand", "pointed wizard hat"),
        new(PANDORA, "おくりものダコ", "Parcel Octopus", "Violet octopus that juggles presents and can't wait to see them opened", "parcel on its head and scarf"),
        new(AMATERAS, "ひだまりギツネ", "Sunbeam Fox", "Golden fox with a bright mirror disc on its back like a small sun, proud smile", "shrine sash and sleeves"),
        new(PETER, "たんぽぽぼうや", "Dandelion Boy", "Cheeky boy with a fluffy white head who floats on a dandelion seed", "leaf-cut tunic"),
        new(GENJOU, "はすの葉ガメ", "Lotus Turtle", "Old kind turtle monk with a lotus leaf as a hat and a bead string", "robe over the shell"),
        new(ATHENE, "ふくろうキャプテン", "Captain Owl", "Broad owl with a crested helmet, a round shield and a spear", "helmet crest and cape"),
        new(CENDRILLON, "ガラスぐつリス", "Slipper Squirrel", "Red squirrel in a ball gown who skates on glass slippers, tail like a feather", "ball gown"),
        new(SNOWQUEEN, "ペンギンひめ", "Penguin Princess", "Chubby pale-blue penguin with an ice crown and an icicle sceptre, chin up", "fur-trimmed cape"),
        new(HEARTQUEEN, "いちご女王", "Strawberry Queen", "Bossy strawberry with a cream ruff, a tiny crown and a cake fork", "wide skirt"),
        new(SCARLET, "ずきんアライグマ", "Hooded Raccoon", "Sly raccoon, only the eyes shine under the hood; carries a basket and a big key", "hooded cloak"),
        new(MIKUSA, "はりねずみ画家", "Hedgehog Painter", "Hedgehog with paint on its spines, a beret and a brush taller than itself", "beret and smock"),
        new(ARTEMIS, "みかづきシカ", "Crescent Deer", "Slender night-blue deer whose antlers hold a crescent moon; carries a silver bow", "flowing shawl"),
        new(ALICESHADOW, "よふかし黒ネコ", "Midnight Cat", "Black cat in a nightgown who is wide awake when all others sleep, with a moon on a staff", "nightcap and collar"),
        new(LAKSHMI, "しあわせゾウ", "Lucky Elephant", "Small pink elephant with a flower on each ear and a bowl of glitter", "embroidered blanket"),
        new(KAGUYA, "たけのこパンダ", "Bamboo Panda", "Little panda in a many-layered kimono who makes bamboo shoots spring up", "outer kimono"),
        new(BASTET, "リボンのレッサーパンダ", "Ribbon Red Panda", "Proud red panda with a ringed tail and a golden wreath, whirls a ribbon on a stick", "dress and ribbon"),
        new(JEANNE, "はたふり子ひつじ", "Banner Lamb", "Woolly lamb in a shiny breastplate, brave and a bit shy", "banner bigger than itself"),
        new(SIRENETTA, "なみのりラッコ", "Wave Otter", "Sea otter lying on a scallop shell that rides a little wave, pearl necklace", "shell board"),
        new(ARTHUR, "かえる王子", "Frog Prince", "Green frog with a golden crown and a rapier, always mid-leap", "cape"),
        new(MARLIN, "きのこじいさん", "Mushroom Sage", "Bearded old mushroom with half-moon glasses and a crooked staff that drips slime", "spotted cap"),
        new(HOOK, "かぼちゃ花火屋", "Pumpkin Bomber", "Grinning pumpkin head with a glowing face and a round bomb in hand", "showman's hat"),
        new(PIPER, "ふえふきバッタ", "Piper Cricket", "Lanky green cricket with a long flute and patched trousers, dances while it plays", "long scarf and feathered hat"),
        new(ABE, "おふだタヌキ", "Charm Tanuki", "Round tanuki with paper charms between its fingers and a leaf on its head", "wide-sleeved robe"),
        new(KOUMEI, "さくせんツル", "Crane Tactician", "Tall white crane with narrow eyes and a fan of feathers, never in a hurry", "long coat"),
        new(BIKOU, "たいこカンガルー", "Drum Kangaroo", "Kangaroo with a band cap who beats the drum at its belly; lands with a boom", "band jacket and cap"),
        new(DJINN, "ティーポットまじん", "Teapot Genie", "Steam-blue genie with folded arms who rises from the teapot it carries along", "turban and sash"),
        new(KIBITU, "シマリスたいしょう", "Chipmunk Chief", "Stout chipmunk with puffed cheeks, a headband and a wooden sword", "battle vest with flag"),
        new(ROBIN, "こまどり弓つかい", "Redbreast Archer", "Plump robin with a longbow and a quiver of twigs, one eye closed", "hooded cape"),
        new(FAUST, "本の虫はかせ", "Bookworm Doctor", "Green caterpillar with thick glasses, coiled on a pile of open books", "scholar's cap and bow tie"),
        new(VISHNU, "わなげクジャク", "Peacock Juggler", "Turquoise peacock that keeps golden rings spinning on its feathers", "tail fan"),
        new(ANUBIS, "すなのジャッカル", "Sandcastle Jackal", "Jackal made of damp beach sand with a bucket as a crown and a toy spade", "striped headcloth"),
        new(ZEUS, "かみなりライオン", "Thunder Lion", "Lion with a storm cloud for a mane and a ring of small drums that spark", "toga"),
        new(SUSANO, "いかりのセイウチ", "Anchor Walrus", "Stout walrus with white tusks in a raincoat, swings an anchor as if it were a spoon", "raincoat and rain hat"),
        new(ODIN, "お山のヤクじいさん", "Elder Yak", "Old yak whose wool reaches the ground; one eye sleeps behind its fringe, the other sees all", "saddle cloth and cap"),
        new(FORTBRICKS, "つみきのとりで", "Block Fort", "Fort of wooden toy blocks with marble cannons looking out on all sides", "roof blocks and flag"),
        new(CASTLEIVY, "おしろカタツムリ", "Castle Snail", "Slow snail that carries a castle overgrown with ivy; ivy grows where it has been", "roofs and flag"),
        new(GARUDA, "かざぐるま鳥", "Pinwheel Bird", "Big orange bird whose wings are paper pinwheels, always in a gust", "pinwheel wings"),

        // Supporting roles.
        new(MOUSE, "ぜんまいネズミ", "Wind-up Mouse", "Grey toy mouse on wheels with a big key in its back", "ears and key"),
        new(SOLDIERTRUMPET, "ラッパのへいたい", "Trumpet Nutcracker", "Nutcracker that blows a trumpet as long as itself", "tall hat and trumpet flag"),
        new(SOLDIERCAP, "くるみキャプテン", "Nutcracker Captain", "Nutcracker with a moustache, a medal and a baton", "plumed hat and epaulettes"),
        new(TRUMPSWORD, "クッキーのへいたい", "Cookie Soldier", "Gingerbread man with icing buttons who swings a candy cane", "paper hat"),
        new(TRUMPARC, "どんぐり弓つかい", "Acorn Archer", "Acorn with a face under its own cap, shoots with a twig bow", "cape and feather"),
        new(CLOWN, "おてだまピエロ", "Juggling Jester", "Rag-doll jester with button eyes who throws its juggling balls", "two-horned cap"),
        new(CLOWNBALLOON, "ふうせんピエロ", "Balloon Jester", "Small jester who hangs from a fat balloon and hugs a bomb", "balloon"),
        new(MUMMY, "ほうたいグマ", "Bandage Bear", "Toy bear in loose bandages that trail behind it, sleepy eyes", "patch on the belly and bow"),
        new(PIRATE, "コルクでっぽうアヒル", "Popgun Duck", "Yellow bath duck with an eye patch and a cork popgun", "bandana"),
        new(VALKYRIE, "やりハチドリ", "Lance Hummingbird", "Emerald hummingbird with a winged helmet, its beak a lance", "winged helmet and tail ribbon"),
        new(SIREN, "うたうアザラシ", "Singing Seal", "Smooth white seal with a sailor collar that sings with its eyes shut", "sailor collar and ribbon"),
        new(ASSASSIN, "しのびヤモリ", "Ninja Gecko", "Dark green gecko with a mask and two leaf blades, walks low", "long ninja scarf"),
        new(YGGDOLL, "わかばの木っこ", "Sapling Sprite", "Wooden doll with a sapling growing from its head, hums and blooms", "flower on the sapling"),
        new(YGGARC, "もみの木の弓つかい", "Fir Archer", "Little fir tree with a bow of bent twigs and golden nuts on its boughs", "pointed cap and garland"),
        new(PIRATECAP, "アヒル船長", "Captain Duck", "Big bath duck with a captain's coat, a brass telescope and a temper", "captain's hat and coat"),
        new(RUNNER, "かけっこウズラ", "Dashing Quail", "Quail with running shoes, a race number and a bottle of ink on its back", "running vest"),
        new(KNIGHTWHITE, "きのこナイト", "Mushroom Knight", "Calm mushroom in a blue tunic with sword and round shield", "spotted cap"),
        new(KNIGHTTABLE, "つきうさぎ", "Moon Rabbit", "White rabbit with red eyes and a rice mallet as tall as itself", "festival coat and headband"),
        new(KNIGHTHOLY, "カブトナイト", "Beetle Paladin", "Rhinoceros beetle in polished armour, lance in one hand, horn held high", "wing cases like a cape"),
        new(SHIELDGREEK, "ボタンガード", "Button Guard", "Peg doll that hides behind a huge coat button and peeks through its holes", "the button"),
        new(PIG, "ちょきんブタ", "Piggy Bank", "Glazed pig with a coin in its back and a bowler hat, clinks as it trots", "band around the belly and hat"),
        new(SHIELDSOLDIER, "なべぶたアルマジロ", "Pot-lid Armadillo", "Armadillo with a pot as a helmet and its lid as a shield", "pot and lid"),
        new(WOLFPOP, "子オオカミ", "Wolf Cub", "Fluffy grey cub with a tongue hanging out, never alone", "neckerchief"),
        new(PIRATESHIP, "アヒルかいぞく船", "Duck Ship", "Wooden toy boat with a duck's head, a cannon in its bow and wheels for land", "sail"),
        new(PIGBOSS, "いのしし親分", "Boar Boss", "Heavy boar with a toothpick in its mouth and a stone hammer", "happi coat"),
        new(SIKIFIRE, "おりがみ火だね", "Origami Ember", "Folded paper fox with a flame for a tail, leaps and burns up", "paper body edges"),
        new(SIKIICE, "おりがみ氷", "Origami Frost", "Folded paper crane with frost on its wings, leaps and freezes what it meets", "paper wings"),
        new(SIKIDISDRAW, "おりがみふうじ", "Origami Hush", "Folded paper frog with a cross over its mouth and an ink blot on its back", "paper back"),
        new(TROJANHORSE, "びっくり木馬", "Surprise Horse", "Rocking horse with a hatch in its belly that giggles", "saddle and mane"),
        new(DEMON, "いたずらコウモリ", "Mischief Bat", "Purple bat with a big grin and a fork, arrives with a bang", "wings"),
        new(MOUSECAR, "ネズミのチーズカー", "Cheese Racer", "Wedge of cheese on four wheels with a goggled mouse at the wheel", "racing stripes and flag"),
        new(FAIRY, "ちょうちんホタル", "Lantern Firefly", "Small firefly whose light is a paper lantern", "rims of the lantern and cap"),
        new(ONI, "こけいわゴーレム", "Moss Golem", "Huge gentle golem of mossy stones with a flower on its head", "shoulder plates and belt"),
        new(CLOWNKING, "ピエロ大王", "Jester King", "Fat king of jesters on a rolling ball, a lit bomb for a crown jewel", "crown-cap and ruff"),
        new(WOLF, "森のオオカミ", "Forest Wolf", "Big dark wolf with a scar and a kind heart, runs bent forward", "torn cloak"),
        new(FRANKEN, "ブリキのきょじん", "Tin Giant", "Boxy tin robot with a large screw in its neck that glows, gets up again after a fall", "chest plate"),
        new(GRYPHON, "やりミツバチ", "Honey Lancer", "Round bee with a lance and a leather helmet", "helmet and sash"),
        new(GRYPHONMOM, "女王バチ", "Queen Bee", "Large bee with a fluffy collar who carries a golden honey egg", "crown and collar"),
        new(DRAGON, "ひなりゅう", "Baby Dragon", "Chubby baby dragon with tiny wings that hiccups flames", "body and belly scales"),

        // Buildings.
        new(HOUSEMOUSE, "チーズの家", "Cheese House", "Round cheese with doors and windows from which mice roll out", "gingham roof cloth"),
        new(CASTLEQUEEN, "おかしのおしろ", "Candy Castle", "Castle of sponge cake and wafers with cookie soldiers at the gate", "icing on the roofs"),
        new(CAMELOT, "お月見台", "Moonview Pavilion", "Wooden pavilion with rice cakes, pampas grass and a paper moon", "curtain"),
        new(HOUSEGRYPHON, "はちみつの家", "Honey Hive", "Straw beehive dripping with honey, bees look out", "ribbon and landing board"),
        new(HOUSESIKIFIRE, "おりがみ箱", "Origami Box", "Lacquer box with sheets of paper that fold themselves", "lid and cord"),
        new(WALLSTRAW, "わらのかべ", "Straw Wall", "Springy wall of straw bales with a painted angry face", "rope and pennant"),
        new(VARISTOR, "こえだの石弓", "Branch Ballista", "Crossbow of bent branches on a stump, aims at the sky", "string wheel and cloth"),
        new(CANON, "どんぐりたいほう", "Acorn Cannon", "Hollow log on wheels that fires acorns", "barrel bands"),
        new(PANDORABOX, "びっくり箱", "Jack-in-the-Box", "Shaking toy box with a crank; nobody wants to see it open", "box sides"),
        new(CLOWNSTAGE, "ピエロのぶたい", "Jester Stage", "Little stage with a curtain where a jester throws pies at everybody", "curtain"),
        new(LAMPGENIE, "ティーポットやぐら", "Teapot Turret", "Tall teapot on a stack of cups whose spout holds a beam on one foe", "tea cosy"),
        new(YGGDTREE, "めぐみの木", "Bounty Tree", "Smiling tree hung with shining dewdrops", "hammock and ribbons"),
    ];

    /// <summary>The towers a player defends: the plain one and those that a tower card brings.</summary>
    public static readonly ImmutableArray<TowerRole> Towers =
    [
        new(50001, "おもちゃのタワー", "Toy Tower", "Round white tower with a little door; a slingshot peeks out under the roof"),
        new(50002, "がんじょうなタワー", "Sturdy Tower", "Wide and squat, held by iron bands, with an acorn catapult"),
        new(50003, "しずくのタワー", "Dewdrop Tower", "Pale tower of glass drops that glow when they fill, with a water spout"),
        new(50004, "めばえのタワー", "Sprout Tower", "Huge flower pot with three doors for three sproutlings, with a seed spitter"),
        new(50005, "花火のタワー", "Firework Tower", "Striped tower stuffed with rockets, with a launching tube"),
        new(50006, "みはりのタワー", "Lookout Tower", "Thin tall tower on stilts with a big spyglass and a longbow"),
        new(50007, "こおりのタワー", "Frost Tower", "Tower of ice blocks with icicles, with a snowball thrower"),
        new(50008, "はちみつのタワー", "Honey Tower", "Stack of honey jars with a bee's doorway, with a honey dipper"),
        new(50009, "ぜんまいのタワー", "Clockwork Tower", "Tin clock tower with turning wheels and a mouse hole, with a spring gun"),
        new(50010, "かぼちゃのタワー", "Pumpkin Tower", "Three grinning pumpkins on top of each other, with a mortar for a hat"),
        new(50011, "かざぐるまのタワー", "Windmill Tower", "Paper windmill that blows guests away, with a bellows"),
        new(50012, "くるみのタワー", "Walnut Tower", "Half a giant walnut with a drawbridge and a guard house, with a musket"),
    ];

    /// <summary>The cannons between the towers.</summary>
    public static readonly ImmutableArray<TowerRole> Cannons =
    [
        new(1, "どんぐりやぐら", "Acorn Mortar", "Low wooden stand with a fat barrel that lobs acorns"),
    ];

    /// <summary>
    /// Searches Roles from the top and returns the first match, so Of(PIG) gives the Piggy Bank. A
    /// unit without an entry makes First throw InvalidOperationException; the result is never a
    /// substitute or an empty role. Whoever adds a member to MstUnitEnum and passes it here must
    /// add its role as well. Each call walks the list anew, which matters only to callers that ask
    /// for many units in a loop.
    /// </summary>
    public static Role Of(MstUnitEnum unit) => Roles.First(role => role.Unit == unit);
}
