/*
 * Lists the content by path, together with the code that makes it. An entry has either a whole
 * path and a maker without arguments, or a path with a star, the names that can stand there, and a
 * maker that is given the name. The name lists are gathered once, when this class is first used,
 * while the makers written here run only when a recipe is asked for its result. Static fields are
 * filled from top to bottom, so the lists must stay above All, which copies them.
 */
using Qel.Content.Effects;
using Qel.Content.Figures;
using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Content.Master;
using Qel.Content.Pages;
using Qel.Content.Portraits;
using Qel.Content.Scenery;
using Qel.Content.Sound;
using Qel.Shared.Serialization;

namespace Qel.Content;

/// <summary>Everything that is seen and heard, by path.</summary>
public static class Recipes
{
    /// <summary>
    /// Card names come first, then the unit figures that no card is named after; Union drops the
    /// doubles. Card names matter of their own because a card that brings several units need not
    /// share its name with a figure. They hold only ASCII letters (Troops turns "Moon Rabbit" into
    /// "MoonRabbit"), so the test for an underscore concerns figures alone: one with an underscore
    /// in its name gets no card pictures from this list.
    /// </summary>
    private static readonly string[] _units =
        [.. Troops.Names.Union(Figures("Unit").Where(name => !name.Contains('_', StringComparison.Ordinal)))];
    /// <summary>
    /// Figures of this kind whose names end in "Top" are left out here, so they get no card
    /// pictures of their own, though their models are still made through FigureList. The test minds
    /// upper and lower case.
    /// </summary>
    private static readonly string[] _towers = [.. Figures("Tower").Where(name => !name.EndsWith("Top", StringComparison.Ordinal))];

    /// <summary>
    /// Used for the ground, the clouds, the stadium itself and its flat picture, so a new arena in
    /// Arena.All gets all four without a change here.
    /// </summary>
    private static readonly string[] _arenas = [.. Arena.All.Select(arena => arena.Name)];

    /// <summary>Each has a sheet of its own, so that a screen loads only what it shows.</summary>
    private static readonly Dictionary<string, Type> _interface = new Type[]
    {
        typeof(Frames), typeof(Buttons), typeof(Controls), typeof(Icons), typeof(Numbers), typeof(Hud),
        typeof(GroundMarks), typeof(AreaMarks), typeof(StageFeatures), typeof(Notices), typeof(Bars), typeof(Duel),
        typeof(ShopPieces), typeof(Tills), typeof(OptionPieces), typeof(Guides), typeof(Gestures), typeof(Comic),
        typeof(Print), typeof(GiftBooks), typeof(Storeys), typeof(RivalEmblems), typeof(TeamPieces),
        typeof(CraftPieces),
    }.ToDictionary(type => type.Name);

    /// <summary>
    /// Loaded when the first of the master texts is made, then shared by the others. Whoever asks
    /// only for pictures or models does not wait for the tables. A failed load is kept as well:
    /// later requests get the same exception.
    /// </summary>
    private static readonly Lazy<MasterTables> _master = new(MasterTables.Load);

    /// <summary>
    /// To add a picture to a family, extend the list of names its entry takes; to add a family,
    /// write a new entry. Interface sheets are named after their classes, so renaming Frames would
    /// also change the path 2D/Interface/Frames, and two classes of one name would stop this whole
    /// class from loading. The guest has an entry apart from the other Cha_Whole01 pictures because
    /// StoryPictures makes it, not CardPictures. For balloons StoryPictures.Face is asked first,
    /// and its null for a tower's name leads on to CardPictures. The maker for 3D/Map ignores the
    /// name, so all looks get the same ground.
    /// </summary>
    public static IReadOnlyList<Recipe> All { get; } =
    [
        .. SoundSheets.All,
        .. ConsentPages.All,
        new("Master/Tables", () => Records.Pack(new PackedTables().Tables)),
        new("Master/Texts/*", ["mst_word", "mst_client_word", "mst_message", "mst_rescode_message"], name => _master.Value.WriteTexts(name)),
        new("2D/Character/Whole/Cha_Whole01_" + StoryPictures.Guest, () => StoryPictures.Whole(StoryPictures.Guest)),
        new("2D/Character/Whole/Cha_Whole01_*", [.. _units, .. Stickers.Opponents], CardPictures.Whole),
        new("2D/Character/Whole/Cha_Whole02_*", _units, CardPictures.Outline),
        new("2D/Character/Whole/Tower_Whole01_*", _towers, CardPictures.Whole),
        new("2D/Character/Whole/Tower_Whole02_*", _towers, CardPictures.Outline),
        new("2D/Character/Icon/Cha_Icon01_*", _units, CardPictures.Icon),
        new("2D/Character/Icon/Tower_Icon01_*", _towers, CardPictures.Icon),
        new("2D/Character/Face/Cha_Face01_*", _units, CardPictures.Face),
        new("2D/Character/Face/Tower_Face01_*", _towers, CardPictures.Face),
        new(
            "2D/Character/FaceBalloon/Cha_FaceBalloon01_*",
            [
                .. _towers.SelectMany(name => new[] { $"Tower_{name}01_a", $"Tower_{name}01_b" }),
                .. StoryPictures.Guide, StoryPictures.Guest,
            ],
            name => StoryPictures.Face(name) ?? CardPictures.FaceBalloon(name)),
        new("2D/Character/Whole/Cha_Whole03_*", StoryPictures.Guide, StoryPictures.Whole),
        new("2D/Story/*", ProloguePages.Names, ProloguePages.Make),
        new("2D/Character/Book/Cha_Book01_*", [.. _units, .. _towers], CardPictures.Book),
        new("2D/Character/IconMastery/Cha_Mastery_*", _units, CardPictures.Mastery),
        new("2D/Character/DrawPic/Cha_DrawPic_*", DrawPictures.Names, DrawPictures.Scenery),
        new("2D/Character/UnitStatus02/Cha_UnitStatus02_*", DrawPictures.Names, DrawPictures.Sign),
        new("2D/PrfIcon/*", [.. Stickers.Faces, .. Stickers.Opponents], Stickers.Face),
        new("2D/Achieve/*", TitlePlates.Names, TitlePlates.Make),
        new("2D/Character/Stamp/*", Stickers.Stamps, Stickers.Stamp),
        new("2D/Tutorial/*", HelpPictures.Names, HelpPictures.Make),
        new("2D/LoadingTips/*", TipPictures.Names, TipPictures.Make),
        new("2D/Workshop", () => Sheet.Pack("Workshop", Drawings.Of(typeof(WorkshopPieces)))),
        new(
            "2D/Interface/*", [.. _interface.Keys],
            name => _interface.TryGetValue(name, out var drawings) ? Sheet.Pack(name, Drawings.Of(drawings)) : null),
        new(
            "2D/Item/UnitStatus01",
            () => Sheet.Pack(
                "UnitStatus01",
                Drawings.Of(typeof(StatusSigns)).Select(sign => ("Icon_UnitStatus01_" + sign.Name, sign.Picture)))),
        new("2D/Item/Mission", MissionSigns.Make),
        new("2D/Item/RivalRule", RuleSigns.Make),
        new("2D/Emblem/*", Emblems.Names, Emblems.Make),
        new("2D/Item/TreasureBox/TreasureBox*_00", Chests.Kinds, Treasure.BigBox),
        new("2D/Item/Treasure", Treasure.SmallBoxes),
        new("2D/Team/TreasureTrophy/*", Trophies.Names, Trophies.Make),
        new("2D/Team/TeamRaid/*", RaidSigns.Names, RaidSigns.Make),
        new("2D/Team/Raid", RaidSigns.Sheet),
        new("2D/Team/TeamEmblem/*", TeamEmblems.Names, TeamEmblems.Make),
        new("2D/Team/Signs", TeamSigns.Make),
        new("2D/Team/TeamCtaftCat/*", CraftPictures.Cats, CraftPictures.Cat),
        new("2D/Team/TreasureCtaft/*", CraftPictures.Pots, CraftPictures.Pot),
        new("2D/Team/Pots", CraftPictures.SmallPots),
        new("2D/Item/Gift/*", TeamGifts.Names, TeamGifts.Make),
        new("2D/Item/Rarity", Treasure.Rarities),
        new("2D/Character/Icon/Cha_Icon00_*_Rarity01", Treasure.Codes, Treasure.CardBack),
        new("2D/Character/Icon/Icon_CraftRarity*", ["01", "02", "03", "04"], Treasure.CraftCard),
        new("2D/Character/Icon/Cha_Icon00_*_RarityChoice", Treasure.Codes, Treasure.ChoiceCard),
        new("2D/Item/CraftCard/Icon_CraftRarity*_CardPack", ["01", "02", "03", "04"], Treasure.WholeCraftCard),
        new("2D/Character/Icon/Cha_Icon00_Dummy", Treasure.UnknownCard),
        new("2D/Banner/Event/*", NewsPictures.Banners, NewsPictures.MakeBanner),
        new("2D/Banner/EventIcon/*", NewsPictures.Icons, NewsPictures.MakeIcon),
        new("2D/Banner/EventMission/*", EventBanners.Names, EventBanners.Make),
        new("2D/Banner/LoginBonus/*", LoginBanners.Names, LoginBanners.Make),
        new("2D/Banner/ShopSale/*", ShopBanners.Names, ShopBanners.Make),
        new("2D/Banner/ShopInfoBG/*", ShopBanners.Backdrops, ShopBanners.Backdrop),
        new("2D/Battle/Battle01", BattleSheets.Battle01),
        new("2D/Battle/BattleSp01", BattleSheets.BattleSp01),
        new("3D/Effect/Dash", EffectPictures.MakeDash),
        new("3D/Effect/Pictures", () => Sheet.Pack("Effects", Drawings.Of(typeof(EffectPictures)), hasMipmaps: true)),
        new(ModelSource.Files + "*", [.. FigureList.All.Select(figure => figure.ModelName)], name => FigureList.Find(name)?.Build()),
        new("3D/Map/*", [.. FieldLook.All.Select(look => look.Name)], _ => FieldGround.Build()),
        new(
            "3D/Filed/*",
            [.. Stadium.All.Select(stadium => stadium.Name)],
            name => Array.Find(Stadium.All, stadium => stadium.Name == name)?.Build()),
        new(ModelSource.Files + "Whole_*", [.. WholeTowers.All.Select(tower => tower.ModelName)], name => WholeTowers.Find(name)?.Build()),
        new(
            ModelSource.Files + "Near_*",
            [.. Meadow.Friends.Select(friend => friend.ModelName)],
            name => FigureList.Find(name)?.Build(Figure.PortraitDetail)),
        new(ModelSource.Files + "TreasureBox*", Chests.Kinds, Chests.Build),
        new(ModelSource.Files + "TreasureTrophy*", Cups.Kinds, Cups.Build),
        new(ModelSource.Files + "TreasureCtaft*", Pots.Kinds, Pots.Build),
        new(
            ModelSource.Files + "Home_*",
            [.. Shopkeepers.All.Select(figure => figure.ModelName)],
            name => Shopkeepers.Find(name)?.Build(Figure.NearDetail)),
        new("3D/Title/Meadow", Meadow.Build),
        new("3D/Title/Clouds", Meadow.BuildClouds),
        new(
            ModelSource.Files + "Crowd_*",
            [.. Spectators.All.Select(figure => figure.Name)],
            name => Spectators.Find(name)?.Build(Spectators.Detail)),
        new("3D/Filed/Awnings", Stadium.BuildAwnings),
        new("3D/Stadium/Awnings", Arena.BuildAwnings),
        new("3D/Stadium/Common_League", () => Arena.BuildCommon(Landmarks.Cup)),
        new("3D/Stadium/Common_Rival", () => Arena.BuildCommon(Landmarks.Swords)),
        new("3D/Stadium/*_Ground", _arenas, name => ArenaOf(name)?.BuildGround()),
        new("3D/Stadium/*_Clouds", _arenas, name => ArenaOf(name)?.BuildClouds()),
        new("3D/Stadium/*", _arenas, name => ArenaOf(name)?.Build()),
        new("2D/Stadium/*", _arenas, name => ArenaOf(name) is { } arena ? ArenaPicture.Take(arena) : null),
        new("2D/Map/BattleMap/*", [.. FieldLook.All.Select(look => look.Name)], MapPictures.Whole),
        new("2D/Map/BattleMapIcon/Icon_*_001", [.. FieldLook.All.Select(look => look.Name), MapPictures.Unknown], MapPictures.Icon),
    ];

    /// <summary>
    /// Compares the whole name, upper and lower case included, and gives null when no arena has it.
    /// The makers pass that null on instead of throwing: "X_Ground" is not the arena "X", so it
    /// yields no stadium.
    /// </summary>
    private static Arena? ArenaOf(string name) => Array.Find(Arena.All, arena => arena.Name == name);

    /// <summary>
    /// Keeps the order of FigureList.All. The query runs only when it is read, which _units and
    /// _towers do once while they are filled. A misspelt kind raises no error; it gives an empty
    /// list, and the paths that depend on it are missing.
    /// </summary>
    private static IEnumerable<string> Figures(string kind) =>
        from figure in FigureList.All where figure.Kind == kind select figure.Name;
}
