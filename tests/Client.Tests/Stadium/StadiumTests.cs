/*
 * Tests how ArenaModelManager loads and shows a stadium with its cards and tower. Visit names a
 * league and switches the manager on; models then load over several steps until CanDisplayModel,
 * while a flat picture covers their place. The tests find arena, cards and tower by their names
 * below the manager. Screen size and GameSetting.EnableStadiumModel are static, so tests that
 * change them set them back.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;
using Qel.Shared.User;
using static Qel.Client.App.ArenaModelManager;

namespace Qel.Client.Tests;

/// <summary>The stadium behind home's pages, as those drive it.</summary>
public sealed class StadiumTests : World
{
    /// <summary>
    /// The stadium shows this player's deck. The field is filled before the constructor's body
    /// runs, and a later test changes a card in this very object.
    /// </summary>
    private readonly UserData _user = NewPlayer.Create(ownsFirstLeague: true);
    private readonly ArenaModelManager _stadium;

    public StadiumTests()
    {
        Startup.Run(_user);
        MasterdataManager.Fill(MasterTables.Load().Get);
        DataManager.Instance.InitSettingId();
        _stadium = Place(new ArenaModelManager());
        Place(new HomeCameraActiveManager());
    }

    private SceneObject Arena => _stadium.SceneObject.FindBelow("Arena")!;

    /// <summary>
    /// The eight slots are looked up anew at each use, so what a test reads is the present state
    /// and not that of an earlier call.
    /// </summary>
    private IEnumerable<SceneObject> Cards => Enumerable.Range(1, 8).Select(slot => _stadium.SceneObject.FindBelow("Card" + slot)!);

    /// <summary>
    /// Null if no arena has been loaded. Inactive ones are found too, so null means more than
    /// hidden.
    /// </summary>
    private string? Standing => Arena.GetBelow<ArenaModel>(withInactive: true)?.SceneObject.Name;

    [Fact]
    public void The_deck_stands_in_the_stadium_of_the_league_and_the_picture_covers_both_until_then()
    {
        Visit(5);
        Step();
        Assert.True(_stadium.IsActiveArenaImage);
        StepUntil(() => _stadium.CanDisplayModel);
        Step(20);
        Assert.False(_stadium.IsActiveArenaImage);
        Assert.Equal("Stadium_Grove", Standing);
        Assert.All(Cards, card => Assert.NotEmpty(card.GetAllBelow<UnitAnimation>()));
        Assert.NotNull(_stadium.SceneObject.FindBelow("Tower")!.GetBelow<UnitMaterial>());
    }

    [Fact]
    public void The_picture_covers_a_window_that_is_made_wider()
    {
        var picture = FindPicture();
        try
        {
            Screen.Resize(new(2560, 1080));
            Step(3);
            // The window grows from 16:9 to a wider shape, so the picture must grow with it to at
            // least 2560. The lower bound leaves a tenth for rounding, the upper one keeps it from
            // growing without measure.
            Assert.InRange(picture.Rect.OnScreen().Size.X, 2559.9f, 3000);
        }
        finally
        {
            Screen.Resize(new(1280, 720));
        }
    }

    [Theory]
    [InlineData(MstCardEnum.SHIELDSOLDIER)]
    [InlineData(MstCardEnum.SHIELDGREEK)]
    [InlineData(MstCardEnum.ATHENE)]
    public void Who_has_a_shield_holds_it_when_looked_at_from_near(MstCardEnum card)
    {
        var turntable = new SceneObject("Turntable");
        Scenes.Place(turntable);
        var isThere = false;
        _stadium.StartRoutine(new CardModelLoader().Load((long)card, turntable, () => isThere = true));
        // The loader reports its end through the callback, and until then the weapon may not hang
        // below the hand yet.
        StepUntil(() => isThere);
        Assert.NotEmpty(turntable.FindBelow("L_Weapon")!.Children);
    }

    [Fact]
    public void After_a_battle_from_the_other_side_the_light_falls_as_before_on_pages_without_the_stadium_too()
    {
        var way = GameLight.Instance.Way;
        GameLight.Init(BtlLogicEnum.TeamType.TType_Visitor);
        // No stadium has been shown here. Switching the manager off must be enough to undo the
        // light of the visitor's side.
        _stadium.SetActive(false);
        Assert.Equal(way, GameLight.Instance.Way);
    }

    [Fact]
    public void Nothing_is_loaded_again_that_stands_already()
    {
        Visit(1);
        StepUntil(() => _stadium.CanDisplayModel);
        Step(20);
        // Kept as components, not names, to tell a model that has stayed from one loaded anew with
        // the same look.
        var before = (Arena.GetBelow<ArenaModel>(), Cards.First().GetBelow<UnitAnimation>());

        _stadium.SetActive(false);
        Visit(2); // in the same stadium
        Step();
        // One step after the visit the picture is already off, since league 2 uses what league 1
        // has loaded.
        Assert.False(_stadium.IsActiveArenaImage);
        Assert.Equal(before, (Arena.GetBelow<ArenaModel>(), Cards.First().GetBelow<UnitAnimation>()));

        _user.Deckes![0].Cards![0].CardId = (long)MstCardEnum.ZEUS;
        // Only the cards are marked as changed: the first slot must get another model while the
        // arena stays the same component.
        _stadium.SetCardDirty();
        StepUntil(() => _stadium.CanDisplayModel);
        Step();
        Assert.NotEqual(before.Item2, Cards.First().GetBelow<UnitAnimation>());
        Assert.Equal(before.Item1, Arena.GetBelow<ArenaModel>());
    }

    [Fact]
    public void Who_leaves_while_it_loads_sees_nothing_of_it_until_he_comes_back()
    {
        Visit(9);
        Step();
        _stadium.SetActive(false);
        // Loading goes on to its end although the manager is off, but nothing of it may become
        // active.
        StepUntil(() => _stadium.CanDisplayModel);
        Step(2);
        Assert.False(Arena.IsActive);
        Assert.DoesNotContain(Cards, card => card.IsActive);

        // Nothing is marked dirty again: what was loaded meanwhile has to appear just by switching
        // on.
        _stadium.SetActive(true);
        HomeCameraActiveManager.Instance.ChangeCamera(true);
        Step(60);
        var camera = Arena.GetBelow<Camera>()!;
        Assert.NotNull(camera.Target);
        Assert.True(camera.Transform.Position.Z > 0, "It has gone to the monitor.");
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(4)] // while the cards come one after another
    public void Whoever_is_on_his_way_when_the_stadium_changes_finds_his_new_place(int steps)
    {
        // With 0 steps there is no league before the rival, so this row checks a first load; the
        // others interrupt one that is under way.
        if (steps > 0)
            Visit(5);
        Step(steps);
        _stadium.SetDirty(ModelType.Rival, -1, MstRivalGroupEnum.GROUP_QUEEN);
        _stadium.SetActive(true);
        StepUntil(() => _stadium.CanDisplayModel);
        Step();
        // The player's own slots must be empty again, and each rival slot must hold exactly one
        // model. A leftover of the broken-off load would show as a child too many.
        Assert.DoesNotContain(Cards, card => card.Children.Count > 0);
        Assert.All(Enumerable.Range(1, 8), slot => Assert.Single(_stadium.SceneObject.FindBelow("RivalCard" + slot)!.Children));
        Assert.Single(_stadium.SceneObject.FindBelow("RivalTower")!.Children);
    }

    [Fact]
    public void Without_models_too_the_deck_stands_among_rivals_as_they_do()
    {
        GameSetting.EnableStadiumModel = false;
        try
        {
            var picture = FindPicture();
            var before = Places();
            Assert.NotEmpty(before);

            _stadium.SetDirty(ModelType.Rival, -1, MstRivalGroupEnum.GROUP_QUEEN);
            Step(3);
            // The number of discs stays the same but their places differ, so the deck has moved
            // and nobody was lost. Both arrays are compared element by element.
            Assert.Equal(before.Length, Places().Length);
            Assert.NotEqual(before, Places());

            Vector2[] Places() => [.. Shadows().Select(shadow => shadow.Rect.AnchoredPosition)];

            IEnumerable<Image> Shadows() =>
                picture.SceneObject.GetAllBelow<Image>().Where(part => part.Sprite == Art.MarkDisc);
        }
        finally
        {
            GameSetting.EnableStadiumModel = true;
        }
    }

    [Fact]
    public void A_stadium_that_nobody_knows_leaves_home_usable()
    {
        var load = _stadium.StartRoutine(_stadium.LoadArenaImage(-1, MstRivalGroupEnum.INVALID));
        // The load of an unknown stadium has to end by itself; a routine that hangs would never
        // let this wait finish.
        StepUntil(() => load is not { IsOver: false });
        GameSetting.EnableStadiumModel = false;
        Visit(5);
        Step(20);
        Assert.True(_stadium.IsActiveArenaImage);
        Assert.Null(Standing);
        GameSetting.EnableStadiumModel = true;
        // The models may load as soon as they are allowed again, without another Visit.
        StepUntil(() => _stadium.CanDisplayModel);
    }

    /// <summary>
    /// Visits league 5 and waits for its picture, which is known by the name of its sprite. Single
    /// makes the test fail if two such pictures are shown.
    /// </summary>
    private Image FindPicture()
    {
        Visit(5);
        StepUntil(() => Pictures().Any());
        return Pictures().Single();

        static IEnumerable<Image> Pictures() =>
            Components.All<Image>().OfType<Image>().Where(image => image.Sprite?.Name == "Stadium_Grove");
    }

    private void Visit(int league)
    {
        _stadium.SetDirty(ModelType.League, league, MstRivalGroupEnum.INVALID);
        _stadium.SetActive(true);
    }
}
