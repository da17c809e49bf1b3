/*
 * Checks that item names, icons and sheet sprites are found and reach the right callback or image.
 * The constructor builds a small world: two ready sprite sheets, a loader selector and master rows
 * from RowsOf. A test asks SpriteManager or UIUtil for a picture and then steps the world, because
 * pictures that aren't in a ready sheet come through SheetLoader, which completes only in Update.
 * Each sprite bears its sheet's path as its name, so an expected name also proves which path was
 * asked for.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Client.Tests;

/// <summary>Every path has a sheet of two pictures, the second of which is marked by a star; a path with "bare" has none.</summary>
public sealed class PictureTests : World, AssetManager.ILoadSelector
{
    private static readonly Texture _texture = new(1, 1, new byte[4]);

    /// <summary>
    /// Paths in the order in which loading began. Every SheetLoader of this test writes into the
    /// same list, so a request dropped before its loader starts leaves no entry.
    /// </summary>
    private readonly List<string> _read = [];

    public PictureTests()
    {
        Place(new AssetManager()).LoadSelectors.Add(this);
        // Expected pictures without a "2D/" path come from these two ready sheets; the others are
        // loaded and named after their path.
        Place(new SpriteManager
        {
            Item = SheetOf("Crystals", "Stone", "Icon_Achieve03_03"), ItemTreasure = SheetOf("TreasureBox01_00_03"),
        });
        MasterdataManager.Fill(RowsOf);
    }

    /// <summary>
    /// Whatever type or address is asked for, the answer is a new SheetLoader, so no test reads a
    /// real asset.
    /// </summary>
    IAssetLoader AssetManager.ILoadSelector.Select<T>(IAssetAddress address) => new SheetLoader(_read);

    /// <summary>
    /// The expected names follow from the rows in RowsOf. Achievement 1 has plate 5, plate 5 has
    /// grade 3, and so the picture is Icon_Achieve03_03. Card pack 2 has rarity 2 with Param0 = 12
    /// and Param1 = 3, which gives TreasureBox12_03_03, while pack 1 with Param0 = 1 gives
    /// TreasureBox01_00_03. Card 2 is of type TOWER and so gets the prefix Tower_Icon01_.
    /// </summary>
    [Theory]
    [InlineData(MstItemTypeEnum.ITEM, 2, "Crystal", "Crystals")] // as the texts call it
    [InlineData(MstItemTypeEnum.ITEM, 10, "Tower stone", "Stone")] // as its own row does
    [InlineData(MstItemTypeEnum.CARD, 1, "Bee", "2D/Character/Icon/Cha_Icon01_Bee")]
    [InlineData(MstItemTypeEnum.TOWER, 2, "Keep", "2D/Character/Icon/Tower_Icon01_Keep")]
    [InlineData(MstItemTypeEnum.CARDPACK, 1, "Box", "TreasureBox01_00_03")]
    [InlineData(MstItemTypeEnum.AUTOCARDPACK, 2, "Rare box", "2D/Item/TreasureBox03/TreasureBox12_03_03")]
    [InlineData(MstItemTypeEnum.PROFILEICON, 1, "Face", "2D/PrfIcon/Face01")]
    [InlineData(MstItemTypeEnum.ACHIEVE, 1, "Champion", "Icon_Achieve03_03")]
    [InlineData(MstItemTypeEnum.STAMP, 1, "Hello", "2D/Character/Stamp/Hello01")]
    [InlineData(MstItemTypeEnum.GIFT, 1, "Cake", "2D/Item/Gift/Cake01")]
    [InlineData(MstItemTypeEnum.MASTERY_SOUL, 1, "Bee", "2D/Character/IconMastery/Cha_Mastery_Bee")]
    [InlineData(MstItemTypeEnum.INVALID, 1, null, null)]
    [InlineData(MstItemTypeEnum.CARD, 9, null, null)] // there is no such card
    public void Whatever_can_be_won_has_a_name_and_a_picture(MstItemTypeEnum type, long id, string? name, string? picture)
    {
        (string?, string?) shown = default;
        SpriteManager.GetItemIconInfo(type, id, (itsName, sprite) => shown = (itsName, sprite?.Name));
        Step(2);
        Assert.Equal((name, picture), shown);
    }

    [Theory]
    [InlineData("2D/Faces", 1, "2D/Faces*")]
    [InlineData("2D/Faces", 5, "2D/Faces")] // the first in place of one that is missing
    [InlineData("2D/bare", 0, null)]
    public void Sheets_give_their_pictures_by_number(string path, int index, string? picture)
    {
        // A list instead of a variable, because the number of calls counts too: one call for a
        // sheet, and none for "2D/bare", whose asset is a texture and not a sheet.
        var shown = new List<string?>();
        SpriteManager.GetSprite(path, sprite => shown.Add(sprite?.Name), index);
        Step(2);
        Assert.Equal(picture is null ? [] : [picture], shown);
    }

    [Fact]
    public void A_row_that_is_used_again_shows_only_its_new_picture()
    {
        var (image, load) = (Place(new Image { Enabled = false }), new UIUtil.ImageLoadInfo());
        // Without a row for card 9 nothing is requested, so the same load info is still free for
        // card 1.
        UIUtil.SetCardIconImage(image, 9, load); // there is no such card
        Assert.False(load.Requested);
        UIUtil.SetCardIconImage(image, 1, load);
        UIUtil.SetComImage(image, 1, load); // must wait until the row is free
        // Cancel gives up both the card that is loading and the picture that waits behind it. That
        // is why _read below holds the card and the emblem but no path for the waiting one.
        load.Cancel();
        UIUtil.SetEmblemImage(image, 1, load);
        Step(2);
        Assert.Equal(["2D/Character/Icon/Cha_Icon01_Bee", "2D/Team/TeamEmblem/Crown"], _read);
        Assert.Equal(("2D/Team/TeamEmblem/Crown", true), (image.Sprite?.Name, image.Enabled));

        load.Cancel();
        UIUtil.SetCardIconImage(image, 2, load);
        // The image goes while its card is still loading. Nothing is asserted afterwards: the step
        // only has to get through the completion without an image.
        image.DestroyNow();
        Step(2); // nobody is there when it comes
    }

    private static SpriteSheet SheetOf(params string[] names) =>
        new(_texture, [.. names.Select(name => new Sprite(_texture, new(0, 0, 1, 1)) { Name = name })]);

    /// <summary>
    /// Gives the rows of one table by its record type; a table that isn't named here is filled with
    /// no rows. Ids refer to one another across tables (RarityId, Plate), so change them together
    /// with the expected names above.
    /// </summary>
    private static IMasterRecord[] RowsOf(Type type) => type.Name switch
    {
        nameof(MstMessageRecord) => [new MstMessageRecord { Id = (long)MstMessageEnum.Crystal, Jp = "Crystal", En = "Crystal" }],
        nameof(MstItemRecord) =>
        [
            new MstItemRecord { Id = 2, _name = "?", IconPath = "Crystals" },
            new MstItemRecord { Id = 10, _name = "Tower stone", IconPath = "Stone" },
        ],
        nameof(MstCardRecord) =>
        [
            new MstCardRecord { Id = 1, Name = "Bee", ImageName = "Bee", CardType = MstCardTypeEnum.UNIT },
            new MstCardRecord { Id = 2, Name = "Keep", ImageName = "Keep", CardType = MstCardTypeEnum.TOWER },
        ],
        nameof(MstCardpackRecord) =>
        [
            new MstCardpackRecord { Id = 1, _name = "Box", RarityId = 1 },
            new MstCardpackRecord { Id = 2, _name = "Rare box", RarityId = 2 },
        ],
        nameof(MstCardpackRarityTypeRecord) =>
        [
            new MstCardpackRarityTypeRecord { Id = 1, Param0 = 1 },
            new MstCardpackRarityTypeRecord { Id = 2, Param0 = 12, Param1 = 3 },
        ],
        nameof(MstProfileiconRecord) => [new MstProfileiconRecord { Id = 1, Name = "Face", Image = "Face01" }],
        nameof(MstAchieveRecord) => [new MstAchieveRecord { Id = 1, _name = "Champion", Plate = 5 }],
        nameof(MstAchievePlateRecord) => [new MstAchievePlateRecord { Id = 5, Grade = 3 }],
        nameof(MstStampRecord) => [new MstStampRecord { Id = 1, Name = "Hello", Path = "Hello01" }],
        nameof(MstGiftRecord) => [new MstGiftRecord { Id = 1, _name = "Cake", IconPath = "Cake01" }],
        nameof(MstEmblemRecord) => [new MstEmblemRecord { Id = 1, IconPath = "Crown" }],
        _ => [],
    };

    private sealed class SheetLoader(List<string> read) : AssetLoader
    {
        /// <summary>
        /// Null until loading is complete. A path with "bare" then gives a plain texture, which
        /// stands for an asset of the wrong kind; any other path gives the sprites "path" and
        /// "path*" at index 0 and 1.
        /// </summary>
        public override object? Result =>
            Status != LoadStatus.Complete ? null : Path.Contains("bare", StringComparison.Ordinal) ? _texture : SheetOf(Path, Path + "*");

        public override void LoadAsync(ILoadState state)
        {
            (Path, Status) = (state.Address.Path, LoadStatus.Loading);
            read.Add(Path);
        }

        public override void Update()
        {
            // The status comes first, since Result stays null until it is Complete and whoever
            // CompleteLoad tells may read it.
            Status = LoadStatus.Complete;
            CompleteLoad();
        }
    }
}
