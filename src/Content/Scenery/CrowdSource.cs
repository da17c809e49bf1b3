using System.Numerics;
using Qel.Content.Figures;
using Qel.Engine;

namespace Qel.Content.Scenery;

/// <summary>Those who watch: their figures, ready to be drawn by the hundred, and who sits where.</summary>
public sealed class CrowdSource : IAssetSource
{
    /// <summary>Everybody around a field.</summary>
    public const string Battle = "3D/Filed/Crowd";

    /// <summary>Everybody around the deck at home.</summary>
    public const string Home = "3D/Stadium/Crowd";

    /// <summary>Somebody of a kind.</summary>
    public const string Figures = "3D/Crowd/";

    /// <summary>Most only watch.</summary>
    private static readonly string[] _moods = ["Idle", "Idle", "Idle", "Support", "Support", "Stun"];

    public object? Load(string path) =>
        path.Equals(Battle, StringComparison.OrdinalIgnoreCase) ? Seat([.. Stadium.Stands.SelectMany(stand => stand.Places())])
        : path.Equals(Home, StringComparison.OrdinalIgnoreCase) ? Seat([.. Arena.Seats])
        : path.StartsWith(Figures, StringComparison.OrdinalIgnoreCase) && Spectators.Find(path[Figures.Length..]) is { } figure
            ? BakedModel.Of(WithClips(figure, Assets.Get<Model>(ModelSource.Files + figure.ModelName)))
        : null;

    /// <summary>The same people sitting still, for a picture of their stadium.</summary>
    internal static IEnumerable<(Mesh Mesh, Matrix4x4[] Joints)> Photograph(IEnumerable<Matrix4x4> places)
    {
        var shapes = Spectators.All.ToDictionary(figure => figure.Name, figure => figure.Build(Spectators.Detail));
        return from throng in Seat([.. places])
               let shape = shapes[throng.Figure]
               let root = shape.CreateNodes()
               let joints = shape.Mesh.Joints.Select(path => root.FindPath(path)!.Transform.World) // it has them all
               from place in throng.Places
               select (shape.Mesh, joints.Select(joint => joint * place).ToArray());
    }

    private static Model WithClips(Figure figure, Model shape) => new(shape.Mesh, shape.Nodes) { Clips = figure.Clips };

    /// <summary>Mixes them well: neighbours are neither alike nor in step. Some seats stay free.</summary>
    private static Throng[] Seat(Matrix4x4[] places)
    {
        var random = new Random(7);
        random.Shuffle(places);
        return
        [
            .. from seat in places[(places.Length / 16)..].Index()
               group seat.Item by (
                   Spectators.All[seat.Index % Spectators.All.Count].Name,
                   _moods[seat.Index / Spectators.All.Count % _moods.Length]) into throng
               select new Throng(throng.Key.Name, throng.Key.Item2, [.. throng]),
        ];
    }
}
