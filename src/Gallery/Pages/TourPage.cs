/*
 * Shows what a new player meets at home: a grid of tutorial pictures, the gym lessons button, the
 * tower of leagues and the dialog that asks for a name. Build makes a fresh user before the parts
 * of the page, then puts the openers above the grid. Windows holds the openers that need nothing
 * from the page, while the one for the tower is added in Build, as it needs the tower made there.
 * Pictures arrive through a callback and appear one by one.
 */
using System.Collections;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>What a new player meets at home: the pictures that explain it, the tower of leagues, and the question for his name.</summary>
internal static class TourPage
{
    /// <summary>
    /// Names without their "Tutorial_" prefix, which both the window and MakePicture put in front.
    /// The order here is the order in the window and the grid; 18 names in five columns give four
    /// rows, the last with three.
    /// </summary>
    private static readonly string[] _pictures =
    [
        "Deck_01", "Deck_03", "LvUp_01", "League_01", "EXTutorial_01", "Option_01", "Profile_01", "Shop_01", "RoomMatch_01",
        "HalcyBattleLive_01", "HalcyBattleLive_02", "HalcyBattleLive_03", "Deck_02", "Deck_04", "NicePlay_01",
        "Option_Tips_01", "Option_Tips_02", "Option_Tips_03",
    ];

    public static readonly (string Name, Action Open)[] Windows =
    [
        ("Name", AskForName),
        ("Pictures", () => TutorialManager.ShowPicture("Help", _pictures.Select(name => "Tutorial_" + name), func: null)),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create();
        var tower = new TutorialLeagueTower();
        tower.Init();
        var lessons = new GymInfoButton(() => false) { Anchor = Anchor.LowerRight };
        lessons.InitGymInfo();
        var sheet = new Engine.Grid
        {
            Columns = 5, CellSize = new(232, 124), Spacing = new(8),
            Children = [.. _pictures.Select(MakePicture)],
        };
        var openers = Toolkit.MakeOpeners(3, [.. Windows, ("Tower of leagues", () => tower.StartRoutine(Climb(tower)))]);
        return
        [
            Toolkit.MakePage(
                "Tour",
                new Column { Stretch = 16, Gap = 16, Align = Align.Center, Pack = Align.Center, Children = [openers, sheet] },
                lessons, tower),
        ];
    }

    private static void AskForName() => DialogManager.OpenModeless(
        new Dialog.Element<ProfileDialogUpdateString>(MstMessageEnum.SetPlayerNameTitle, () => new ProfileDialogUpdateString())
        {
            ContentsInit = static contents =>
            {
                contents.Message.Text = Message.Get(MstMessageEnum.SetPlayerName);
                // A random name is offered to begin with. With no callback, nothing on this page
                // hears of the answer.
                contents.Init(
                    ProfileDialogUpdateString.StrType.UserName,
                    Message.GetRandomUserName(new Random()), 1, 8, responseCallback: null);
            },
        }.Ok());

    private static Image MakePicture(string name)
    {
        // Stays hidden until the callback brings the sprite and enables the image in one go, so no
        // empty frame is drawn meanwhile.
        var image = new Image { Enabled = false, PreserveAspect = true };
        SpriteManager.GetSprite("2D/Tutorial/Tutorial_" + name, sprite => (image.Sprite, image.Enabled) = (sprite, true));
        return image;
    }

    private static IEnumerator Climb(TutorialLeagueTower tower)
    {
        // Play comes once, before the four steps. Each Next is yielded to the routine that runs
        // this, rather than all being called in one go.
        tower.Play();
        for (var halt = 0; halt < 4; halt++)
            yield return tower.Next();
    }
}
