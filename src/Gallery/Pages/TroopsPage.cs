/*
 * Compares two ways of drawing small soldiers, and fills a stand with spectators. Build musters
 * the same army twice, from the instancing templates and from the plain ones, and Switch keeps one
 * of the two active. BuildTwins sets both kinds of template side by side in four clips. Place
 * makes each soldier from a template for both of these, while BuildCrowd passes bare matrices to
 * the audience and has no scene object for each spectator.
 */
using System.Numerics;
using Qel.Client;
using Qel.Client.App;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>
/// Small soldiers by the dozen: all of a kind drawn together, or with a draw for each; and one of each way side by
/// side. Then all who may sit in the stands.
/// </summary>
internal static class TroopsPage
{
    private const int Soldiers = 160;
    private const int Columns = 20;

    /// <summary>
    /// Model names, worked out once. Added to a template folder, each gives the path of a figure,
    /// so every kind listed needs a template in both folders.
    /// </summary>
    private static readonly string[] _troops = [.. new[]
    {
        MstUnitEnum.MINIONS, MstUnitEnum.SOLDIER, MstUnitEnum.MOUSE, MstUnitEnum.TRUMPSWORD,
        MstUnitEnum.TRUMPARC, MstUnitEnum.WOLFPOP, MstUnitEnum.GRYPHON,
    }.Select(unit => Cast.Of(unit).ModelName)];

    public static IEnumerable<Page> All =>
    [
        new("Troops", () => Build(isTogether: true)),
        new("TroopsApart", () => Build(isTogether: false)),
        new("Twins", BuildTwins),
        new("Crowd", BuildCrowd),
    ];

    /// <summary>The same soldiers in both ways; a button changes between them.</summary>
    private static IEnumerable<SceneObject> Build(bool isTogether)
    {
        Toolkit.Start();
        // Both armies are built at once, so that changing between them only switches objects on
        // and off.
        var (together, apart) = (Muster("Together", UnitTemplates.InstancingPath), Muster("Apart", UnitTemplates.Path));
        return [.. Field.Build(), together, apart, new Switch(together, apart, isTogether).SceneObject];
    }

    private static SceneObject Muster(string name, string folder)
    {
        // Neighbours share a kind and differ in team: soldiers 0 and 1 are the first kind in teams
        // 0 and 1, 2 and 3 the second, and 14 begins the seven kinds again.
        return new(name)
        {
            With = [new March()],
            Children = [.. Enumerable.Range(0, Soldiers)
                .Select(i => Place(folder + _troops[i / 2 % _troops.Length], i % 2, PlaceOf(i), UnitAnimation.AnimationType.Walk))],
        };

        // Centres 20 columns on x and fills eight rows. Soldier 0 stands at x -10.925, z -5.5 and
        // soldier 159 at x 10.925, z 5. i / Columns divides whole numbers before the 1.5f, which
        // keeps rows straight.
        static Vector3 PlaceOf(int i) => new((i % Columns - Columns / 2 + 0.5f) * 1.15f, 0, i / Columns * 1.5f - 5.5f);
    }

    private static IEnumerable<SceneObject> BuildTwins()
    {
        Toolkit.Start();
        foreach (var thing in Field.Build())
            yield return thing;

        var clips = new[]
        {
            UnitAnimation.AnimationType.Idle, UnitAnimation.AnimationType.Walk,
            UnitAnimation.AnimationType.Attack, UnitAnimation.AnimationType.Stun,
        };
        // Seven kinds, four clips and two ways make 56 figures, in four rows of 14.
        for (var i = 0; i < _troops.Length * clips.Length * 2; i++)
        {
            // Each kind takes two columns, the plain template at the even one and the instancing
            // one beside it; a row has one clip and one team. For i = 17, column 3 and row 1 give
            // the second kind, instancing, walking, in team 1.
            var (column, row) = (i % (_troops.Length * 2), i / (_troops.Length * 2));
            var folder = column % 2 == 0 ? UnitTemplates.Path : UnitTemplates.InstancingPath;
            yield return Place(folder + _troops[column / 2], row % 2, new(column * 1.6f - 10.4f, 0, 4.5f - row * 3), clips[row]);
        }
    }

    /// <summary>Six hundred who watch, of each kind in each mood.</summary>
    private static IEnumerable<SceneObject> BuildCrowd()
    {
        const int InRow = 24;
        var groups = from kind in Enum.GetNames<StadiumAudienceContainer.MeshType>()
                     from mood in Enum.GetNames<StadiumAudienceContainer.AnimationType>()
                     select (kind, mood);
        // Each pair of kind and mood fills one column with 600 / 24 = 25 rows. InRow must match
        // the number of pairs for the total to be 600.
        var throngs = groups.Select((group, column) => new Throng(
            group.kind, group.mood, [.. Enumerable.Range(0, 600 / InRow).Select(row => PlaceOf(column, row))]));
        return [Field.CreateCamera().SceneObject, new StadiumAudience(new(throngs), awnings: null).SceneObject];

        // The turn comes first and the shift second, so each spectator turns on the spot; the
        // other way round, the places would swing about the origin. 24 columns run from x -11.5 to
        // 11.5, and 25 rows from z -6.6 to 6.6.
        static Matrix4x4 PlaceOf(int column, int row) =>
            Matrix4x4.CreateRotationY(MathF.PI) * Matrix4x4.CreateTranslation(column - 11.5f, 0, row * 0.55f - 6.6f);
    }

    private static SceneObject Place(string path, int team, Vector3 place, UnitAnimation.AnimationType clip)
    {
        // A missing template stops the page with its path, rather than with a null reference
        // further on.
        var template = AssetManager.Instance.GetObject<SceneTemplate>(path)
            ?? throw new InvalidOperationException($"There is no figure '{path}'.");
        var figure = template.Build();
        figure.Transform.LocalPosition = place;
        // Team 1 is turned half round, so the two teams look in opposite ways.
        figure.Transform.LocalEulerAngles = new(0, team * 180, 0);
        figure.Transform.LocalScale = new(0.7f);
        figure.Get<UnitMaterial>()!.ChangeMaterial(team); // all troops have looks and clips
        figure.Get<UnitAnimation>()!.SetAnimation(clip);
        return figure;
    }

    /// <summary>Moves everybody to and fro, so that nothing can be kept from one frame to the next.</summary>
    private sealed class March : Component
    {
        protected override void OnUpdate()
        {
            // One step is worked out for all, so the ranks keep their spacing. The sine turns its
            // sign about every 1.57 seconds, which sends them back.
            var way = new Vector3(0, 0, 0.03f * MathF.Sin((float)Time.Now * 2));
            foreach (var soldier in SceneObject.Children)
                soldier.Transform.LocalPosition += way;
        }
    }

    private sealed class Switch : Canvas
    {
        private readonly SceneObject[] _ways;
        private readonly OvButton _button;

        public Switch(SceneObject together, SceneObject apart, bool isTogether)
        {
            _ways = [together, apart];
            // The button has to exist before Show is called below, as Show writes its text. A
            // click reads which army is active at that moment and asks for the other.
            _button = new OvButton("", ButtonLook.Sky, () => Show(!together.IsActive))
            {
                Width = 300, Height = 60, Anchor = Anchor.LowerCenter, Y = 16,
            };
            With = [new OvCanvasScaler()];
            Children = [_button];
            Show(isTogether);
        }

        private void Show(bool areTogether)
        {
            // Exactly one of the two is active after this, as both calls use the same flag.
            _ways[0].SetActive(areTogether);
            _ways[1].SetActive(!areTogether);
            _button.Text = areTogether ? "Drawn together" : "Drawn one by one";
        }
    }
}
