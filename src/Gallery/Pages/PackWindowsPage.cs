/*
 * Opens the card pack dialog in its various forms, beside a picture of the studio's model and one
 * card in each material. Build gives the player packs through PackSamples, sets up the studio and
 * the materials, and returns their objects together with the board. A button either opens a sample
 * slot through OpenSlot or describes a pack by its id and hands it to the dialog's contents.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>Windows that tell about card packs, in all their forms.</summary>
internal static class PackWindowsPage
{
    /// <summary>
    /// Describe gives each pack the same items and card counts, so the windows made from it differ
    /// by the id, the minutes and the Init that is called.
    /// </summary>
    public static readonly (string Name, Action Open)[] Windows =
    [
        ("Ready", () => OpenSlot(0)), ("Counts down", () => OpenSlot(1)), ("Has to wait", () => OpenSlot(2)), ("Boosted, with a choice", () => OpenSlot(3)),
        ("Wooden", () => CardPackDialog.Open(contents => contents.Init(PackSamples.Describe(6)))),
        ("Choice of two", () => CardPackDialog.Open(contents => contents.Init(PackSamples.Describe(7)))),
        ("Choice of five", () => CardPackDialog.Open(contents => contents.Init(PackSamples.Describe(12)))),
        ("One win to go", () => CardPackDialog.Open(contents => contents.InitBonusCounter(PackSamples.Describe(1), 2))),
        ("Three wins", () => CardPackDialog.Open(contents => contents.InitBonusCounter(PackSamples.Describe(2), 3))),
        ("Trophy", () => CardPackDialog.Open(contents => contents.Init(
            new MstTrophyRecord { DisplayName = "どんぐり", TrophyRankId = 1, Rarity = 2, Point = 100 },
            PackSamples.Describe(4), 60))),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        PackSamples.Give(NewPlayer.Create(5));
        // The studio is set up before a model is put into it, and both come before GetRenderTarget
        // below, whose texture the RawImage shows.
        var studio = new CardPackStudioManager();
        studio.InstantiateStudio();
        studio.InstantiateModel("TreasureBook01");
        var materials = new CardMaterialManager { Materials = [Graphic.DefaultMaterial, new Material("UI/Saturation")] };
        return
        [
            new CardPackListManager(new Panel()).SceneObject, studio.SceneObject, materials.SceneObject,
            Toolkit.MakePage("PackWindows", new Board("Chests")
            {
                Width = 1140, Height = 560,
                Page = new Row
                {
                    Gap = 24, Pack = Align.Center, Align = Align.Center,
                    Children =
                    [
                        Toolkit.MakeOpeners(3, Windows),
                        new Column
                        {
                            Gap = 16, Align = Align.Center,
                            Children =
                            [
                                new RawImage { Width = 240, Height = 240, Picture = studio.GetRenderTarget().IfAlive()?.RenderTexture },
                                new Row { Gap = 16, Children = [.. materials.Materials.Select((_, index) => MakeCard(materials, index))] },
                            ],
                        },
                    ],
                },
            }),
        ];
    }

    /// <summary>The same card in each of the materials.</summary>
    private static Image MakeCard(CardMaterialManager materials, int index)
    {
        // Stays disabled until the callback brings the sprite, so that no blank rectangle shows
        // meanwhile.
        var picture = new Image { Width = 90, Height = 104, Enabled = false };
        if (materials.GetMaterial(index).IfAlive() is { } material)
            picture.Material = material;
        SpriteManager.GetCardIcon(
            MasterdataManager.Get<MstCardRecord>((long)MstCardEnum.ALICE)!,
            sprite => (picture.Sprite, picture.Enabled) = (sprite, true));
        return picture;
    }

    private static void OpenSlot(int slot)
    {
        // Slots builds its packs anew at each read and counts their times from the present server
        // time, so slot 1 has 102 minutes left at every press. Valid slots are 0 to 3, in the
        // order of the array.
        var pack = PackSamples.Slots[slot];
        CardPackDialog.Open(contents => contents.Init(pack, pack.MstData!));
    }
}
