/*
 * Makes a substitute when an asset is missing and keeps it, so that later requests for the same
 * type and path share one object. Get looks in the table and calls Make only when nothing is
 * there; Make logs the warning and chooses by the requested type. Types without a substitute
 * throw, and since nothing is stored then, they throw again on the next request.
 */
using System.Collections.Concurrent;
using System.Numerics;

namespace Qel.Engine;

/// <summary>Stand in for missing assets: bright pink squares that nobody overlooks.</summary>
internal static class Placeholders
{
    private const int Side = 64;
    private static readonly ConcurrentDictionary<string, object> _made = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// The type is in the key because a texture and a mesh may be missing under one path. Two
    /// threads may both run Make, but both receive the object that was stored first.
    /// </summary>
    public static T Get<T>(string path) where T : class => (T)_made.GetOrAdd($"{typeof(T).Name} {path}", _ => Make<T>(path));

    private static object Make<T>(string path)
    {
        Log.Warn($"There is no {typeof(T).Name.ToLowerInvariant()} '{path}'.");
        if (typeof(T) == typeof(Texture))
            return MakeTexture(path);
        if (typeof(T) == typeof(Sprite))
            return new Sprite(MakeTexture(path), new Area(0, 0, Side, Side)) { Name = path };
        if (typeof(T) == typeof(Mesh))
            return MakeMesh(path);
        if (typeof(T) == typeof(Model))
            return new Model(MakeMesh(path), []);
        if (typeof(T) == typeof(SceneTemplate))
            return new SceneTemplate(() => new Model(MakeMesh(path), []).Create(new Material("Toon")));
        throw new FileNotFoundException($"There is no {typeof(T).Name} '{path}'.");
    }

    private static Texture MakeTexture(string path)
    {
        var pixels = new byte[Side * Side * 4];
        for (var i = 0; i < Side * Side; i++)
        {
            // Gives four by four squares of 16 pixels: pixel 16 has 1 + 0 and is light, pixel 1040
            // has 1 + 1 and is dark.
            var isDark = (i % Side / 16 + i / Side / 16) % 2 == 0;
            var color = isDark ? new Color(0.9f, 0, 0.7f) : new Color(1, 0.75f, 0.95f);
            BitConverter.TryWriteBytes(pixels.AsSpan(i * 4), color.ToBytes());
        }

        return new Texture(Side, Side, pixels) { Name = path };
    }

    /// <summary>A double pyramid, a unit high.</summary>
    private static Mesh MakeMesh(string path)
    {
        Vector3[] corners = [new(0, 1, 0), new(0.4f, 0.5f, 0), new(0, 0.5f, 0.4f), new(-0.4f, 0.5f, 0), new(0, 0.5f, -0.4f), new(0, 0, 0)];
        var vertices = Array.ConvertAll(corners, corner =>
        {
            // Points away from the middle of the figure, scaled to fit a signed byte: the top
            // corner gets (0, 127, 0).
            var normal = Vector3.Normalize(corner - new Vector3(0, 0.5f, 0)) * 127;
            return new Vertex
            {
                Position = corner,
                NormalX = (sbyte)normal.X, NormalY = (sbyte)normal.Y, NormalZ = (sbyte)normal.Z,
                R = 230, B = 180,
            };
        });
        // Four triangles around the top corner 0, then four around the bottom corner 5.
        ushort[] indices = [0, 2, 1, 0, 3, 2, 0, 4, 3, 0, 1, 4, 5, 1, 2, 5, 2, 3, 5, 3, 4, 5, 4, 1];
        return new Mesh(vertices, indices) { Name = path, InkIndices = indices.Length };
    }
}
