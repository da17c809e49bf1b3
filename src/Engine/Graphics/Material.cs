/*
 * Keeps a shader's name, its keywords and its values by property name, in one dictionary for each
 * kind of value. The typed setters end in one private Set, which skips equal values and otherwise
 * raises Version. Shader, keywords and the presence of textures decide which program is meant, so
 * changing one of these also makes Programs forget; a new number or vector only raises Version.
 */
using System.Numerics;

namespace Qel.Engine;

/// <summary>How something is drawn: a shader by name with its settings.</summary>
public sealed class Material(string shader) : IDestroyable
{
    private readonly Dictionary<string, float> _numbers = [];
    private readonly Dictionary<string, Vector4> _vectors = [];
    private readonly Dictionary<string, Matrix4x4> _matrices = [];
    private readonly Dictionary<string, Texture?> _textures = [];
    private readonly Dictionary<string, float[]> _arrays = [];
    /// <summary>
    /// Sorted, so the same keywords come out in the same order, however they were switched on.
    /// </summary>
    private readonly SortedSet<string> _keywords = new(StringComparer.Ordinal);

    /// <summary>
    /// Name isn't taken over. The copy ends with Version 2: one step from the Shader setter, one
    /// from the end of CopyFrom.
    /// </summary>
    public Material(Material other) : this(other.Shader) => CopyFrom(other);

    public string Name { get; set; } = "";

    /// <summary>
    /// The initial value goes straight to the field, so a new material starts at Version 0. Later
    /// assignments count as a change even when the name is the same.
    /// </summary>
    public string Shader
    {
        get;
        set
        {
            field = value;
            Version++;
            Programs.Forget();
        }
    } = shader;

    /// <summary>Switches in the shader's source; each set of them is a program of its own.</summary>
    public IReadOnlyCollection<string> Keywords => _keywords;

    public IReadOnlyDictionary<string, float> Numbers => _numbers;

    public IReadOnlyDictionary<string, Vector4> Vectors => _vectors;

    public IReadOnlyDictionary<string, Matrix4x4> Matrices => _matrices;

    public IReadOnlyDictionary<string, Texture?> Textures => _textures;

    public IReadOnlyDictionary<string, float[]> Arrays => _arrays;

    /// <summary>Rises with each change.</summary>
    public int Version { get; private set; }

    internal ProgramCache Programs { get; } = new();

    /// <summary>Rises when a texture's pixels change.</summary>
    internal int TextureVersion
    {
        get
        {
            var version = 0;
            foreach (var texture in _textures.Values)
                version += texture?.Version ?? 0;
            return version;
        }
    }

    public bool IsDestroyed { get; private set; }

    public void Set(string property, float value) => Set(_numbers, property, value);

    public void Set(string property, Vector4 value) => Set(_vectors, property, value);

    /// <summary>
    /// Colours share the dictionary of the vectors, so a colour and a vector of the same name
    /// replace each other.
    /// </summary>
    public void Set(string property, Color value) => Set(_vectors, property, value.ToVector());

    public void Set(string property, Matrix4x4 value) => Set(_matrices, property, value);

    /// <summary>Null takes it away. Shaders do less where they have no texture.</summary>
    public void Set(string property, Texture? value)
    {
        // Must be worked out before Set overwrites the old entry. Swapping one texture for another
        // keeps the switches, and thus the programs.
        var hasChanged = value is null != GetTexture(property) is null;
        Set(_textures, property, value);
        if (hasChanged)
            Programs.Forget();
    }

    /// <summary>
    /// The copy shields the material from later writes to the caller's array. Arrays compare by
    /// reference, so each call raises Version, even with equal numbers.
    /// </summary>
    public void Set(string property, float[] values) => Set(_arrays, property, [.. values]);

    /// <summary>The keywords, and one for each texture that is there.</summary>
    internal IEnumerable<string> Switches =>
        _keywords.Concat(_textures.Where(pair => pair.Value is not null).Select(pair => "HAS" + pair.Key).Order());

    /// <summary>Whether the shader knows the property.</summary>
    public bool Has(string property) => Engine.Shader.Find(Shader)?.Has(property) ?? false;

    public float GetNumber(string property, float otherwise = 0) => _numbers.GetValueOrDefault(property, otherwise);

    public Vector4 GetVector(string property) => _vectors.GetValueOrDefault(property);

    public Color GetColor(string property)
    {
        var value = GetVector(property);
        return new Color(value.X, value.Y, value.Z, value.W);
    }

    public Texture? GetTexture(string property) => _textures.GetValueOrDefault(property);

    public void SetKeyword(string keyword, bool isOn)
    {
        // Add and Remove answer false when nothing changed, so PictureEffects can repeat its
        // keywords for each picture without the programs being forgotten.
        if (isOn ? !_keywords.Add(keyword) : !_keywords.Remove(keyword))
            return;

        Version++;
        Programs.Forget();
    }

    /// <summary>Takes over the shader, all settings and keywords of another material.</summary>
    public void CopyFrom(Material other)
    {
        Shader = other.Shader;
        Copy(_numbers, other._numbers);
        Copy(_vectors, other._vectors);
        Copy(_matrices, other._matrices);
        Copy(_textures, other._textures);
        Copy(_arrays, other._arrays);
        _keywords.Clear();
        _keywords.UnionWith(other._keywords);
        Version++;
        Programs.Forget();
    }

    public void Destroy() => IsDestroyed = true;

    /// <summary>
    /// Textures and arrays are shared with the source, not cloned; a later Set replaces the entry
    /// in one material only.
    /// </summary>
    private static void Copy<T>(Dictionary<string, T> target, Dictionary<string, T> source)
    {
        target.Clear();
        foreach (var (property, value) in source)
            target.Add(property, value);
    }

    private void Set<T>(Dictionary<string, T> values, string property, T value)
    {
        if (values.TryGetValue(property, out var old) && EqualityComparer<T>.Default.Equals(old, value))
            return;

        values[property] = value;
        Version++;
    }
}
