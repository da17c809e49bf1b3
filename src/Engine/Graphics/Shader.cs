using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;

namespace Qel.Engine;

/// <summary>A way of drawing, found by name. Its source is a text that the device compiles for each set of keywords.</summary>
public sealed partial class Shader
{
    private static readonly Dictionary<string, Shader> _all = [];

    private readonly Pass?[] _passes = new Pass?[(int)Phase.Copy + Pass.MostSteps];

    static Shader() => Shaders.RegisterAll();

    private Shader(string name, string source, Pass[] passes)
    {
        (Name, Source) = (name, source);
        Properties = ReadProperties(source);
        foreach (var pass in passes)
            _passes[(int)pass.Phase + pass.Step] = pass;
    }

    /// <summary>Properties that hold for every material that doesn't set them itself.</summary>
    public static Material Globals { get; } = new("");

    public static IReadOnlyCollection<string> Names => _all.Keys;

    public string Name { get; }

    /// <summary>The properties with the values that hold where a material sets none; textures have none.</summary>
    public IReadOnlyDictionary<string, ShaderProperty> Properties { get; }

    internal string Source { get; }

    /// <summary>Null where there is no shader of that name.</summary>
    public static Shader? Find(string name) => _all.GetValueOrDefault(name);

    /// <summary>Adds a shader; its source may stand under several names that differ in their passes.</summary>
    public static void Register(string name, string source, params Pass[] passes) =>
        _all[name] = new Shader(name, source, passes);

    public bool Has(string property) => Properties.ContainsKey(property);

    internal Pass? PassOf(Phase phase, int step) => _passes[(int)phase + step];

    private static Dictionary<string, ShaderProperty> ReadProperties(string source) =>
        PropertyLine().Matches(source).ToDictionary(
            line => line.Groups["name"].Value,
            line => new ShaderProperty(
                line.Groups["type"].Value + (line.Groups["array"].Success ? "[]" : ""),
                ReadValue(line.Groups["value"].Value)));

    private static Vector4 ReadValue(string value)
    {
        var numbers = Number().Matches(value).Select(number => float.Parse(number.Value, CultureInfo.InvariantCulture)).ToArray();
        return numbers switch
        {
            [] => Vector4.Zero,
            [var all] => new Vector4(all),
            _ => new Vector4(numbers),
        };
    }

    [GeneratedRegex(@"^uniform (?<type>float|vec4|mat4|sampler2D) (?<name>_?[A-Z]\w*)(?<array>\[\d+\])?(\s*=\s*(vec4)?(?<value>[^;]*))?;", RegexOptions.Multiline | RegexOptions.ExplicitCapture)]
    private static partial Regex PropertyLine();

    [GeneratedRegex(@"-?\d+(\.\d+)?")]
    private static partial Regex Number();
}

/// <summary>A setting of a shader: its type as the source writes it, and the value that holds at first.</summary>
public readonly record struct ShaderProperty(string Type, Vector4 Default);
