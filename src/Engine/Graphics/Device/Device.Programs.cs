/*
 * Finds or compiles the program for a material in a phase, and hands it the view, the settings and
 * the textures. Use is the way in for drawing: it looks the program up, sets the state, puts the
 * program in use and then tells it only what has changed since it was last told. Look has to set
 * the view beforehand. Programs are kept twice, by place in the material for speed and by shader,
 * pass and switches for all materials together. A shader that doesn't compile is logged and kept
 * as null, and its draws are left out.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Qel.Engine;

/// <summary>Compiles shaders and gives them the settings of materials.</summary>
public static unsafe partial class Device
{
    /// <summary>
    /// Null stands for a shader that failed, so it is neither compiled nor reported at every draw.
    /// </summary>
    private static readonly Dictionary<string, DeviceProgram?> _programs = [];
    /// <summary>
    /// Stands before the source of every shader.
    /// </summary>
    private static readonly string _common = Shaders.Read("Common");

    /// <summary>Depth runs from 0 to 1 in our projections, from -1 to 1 in OpenGL.</summary>
    private static readonly Matrix4x4 _toDepth = Matrix4x4.Identity with { M33 = 2, M43 = -1 };

    /// <summary>
    /// The program in use, or null when Use has to set it again.
    /// </summary>
    private static DeviceProgram? _program;
    private static View _view;
    /// <summary>
    /// Goes up with each Look; a program with another number hasn't been told the current view.
    /// </summary>
    private static int _viewNumber;

    /// <summary>Compiles what the material needs ahead of time, so that its first picture comes without delay.</summary>
    public static void Prepare(Material material)
    {
        if (!IsOpen)
            return;

        // Copy comes after all other phases and has several steps, so it gets a loop of its own.
        for (var phase = Phase.Ground; phase < Phase.Copy; phase++)
            ProgramOf(material, phase, 0);
        for (var step = 0; step < Pass.MostSteps; step++)
            ProgramOf(material, Phase.Copy, step);
    }

    private static void Look(in View view)
    {
        // Turns depth z into 2z - w, so what was 0 becomes -w and what was w stays w.
        _view = view with { ToScreen = view.ToScreen * _toDepth };
        _viewNumber++;
    }

    /// <summary>Makes a material ready for drawing; null where its shader has nothing to draw in that phase.</summary>
    private static DeviceProgram? Use(
        Material material, Phase phase, Texture? picture, Stencil? stencil = null, int step = 0)
    {
        if (ProgramOf(material, phase, step) is not { } program)
            return null;

        var pass = program.Pass;
        // A stencil given by the caller, as for a canvas, goes before the one of the pass.
        _state.Apply(new DrawState(pass.Depth, pass.Faces, pass.Blends ? BlendOf(material) : Blend.None, stencil ?? pass.Stencil));
        if (_program != program)
        {
            // Has to come before the settings below, as OpenGL gives them to the program in use.
            _gl.UseProgram(program.Id);
            _program = program;
        }

        TellView(program);
        TellSettings(program, material);
        BindTextures(program, material, picture);
        return program;
    }

    /// <summary>
    /// Materials hold the numbers of the enums. Without them this is plain transparency: the new
    /// colour by its alpha, the old one by what is left.
    /// </summary>
    private static Blend BlendOf(Material material) => new(
        (BlendFactor)material.GetNumber("_SrcBlend", (int)BlendFactor.SourceAlpha),
        (BlendFactor)material.GetNumber("_DstBlend", (int)BlendFactor.OneMinusSourceAlpha),
        (BlendOperation)material.GetNumber("_BlendOp", (int)BlendOperation.Add));

    /// <summary>
    /// Each program has its own values, so each is told once for every view. The time goes along
    /// with it and stays the same until the next Look.
    /// </summary>
    private static void TellView(DeviceProgram program)
    {
        if (program.ViewNumber == _viewNumber)
            return;

        program.ViewNumber = _viewNumber;
        Set(program.ToScreen, _view.ToScreen);
        Set(program.ToViewer, new Vector4(_view.ToViewer, 0));
        Set(program.Time, new Vector4((float)Time.RealNow, (float)Time.Now, 0, 0));
    }

    private static void TellSettings(DeviceProgram program, Material material)
    {
        // Materials can share a program, so the material itself is part of what is compared, along
        // with its version and that of the globals. A change in any of the three sends all
        // settings again.
        var shown = (material, material.Version, Shader.Globals.Version);
        if (program.Shown == shown)
            return;

        program.Shown = shown;
        // Textures are left to BindTextures.
        foreach (var setting in program.Settings)
        {
            if (setting.Type == "float")
                _gl.Uniform1(setting.Place, Find(material.Numbers, Shader.Globals.Numbers, setting.Name, setting.Default.X));
            else if (setting.Type == "vec4")
                Set(setting.Place, Find(material.Vectors, Shader.Globals.Vectors, setting.Name, setting.Default));
            else if (setting.Type == "float[]")
                Set(setting.Place, Find(material.Arrays, Shader.Globals.Arrays, setting.Name, []));
            else if (setting.Type == "mat4")
                Set(setting.Place, Find(material.Matrices, Shader.Globals.Matrices, setting.Name, Matrix4x4.Identity));
        }
    }

    /// <summary>
    /// Runs at each draw, as programs share the units and another one may have put its own textures
    /// there.
    /// </summary>
    private static void BindTextures(DeviceProgram program, Material material, Texture? picture)
    {
        foreach (var setting in program.Settings)
        {
            if (setting.Type != "sampler2D")
                continue;

            var texture = setting.Name switch
            {
                "_MainTex" when picture is not null => picture,
                "_Behind" => CopyOfTarget(),
                _ => Find(material.Textures, Shader.Globals.Textures, setting.Name, null),
            };
            // For a texture the place is a unit. A missing or destroyed texture becomes white,
            // which changes nothing where a shader multiplies by it.
            _state.BindTexture(setting.Place, CopyOf(texture.IsAlive() ? texture : Texture.White).Texture);
        }
    }

    /// <summary>
    /// The material's own value wins over the global one, and the default comes last.
    /// </summary>
    private static T Find<T>(IReadOnlyDictionary<string, T> own, IReadOnlyDictionary<string, T> globals, string name, T otherwise) =>
        own.TryGetValue(name, out var value) || globals.TryGetValue(name, out value) ? value : otherwise;

    private static DeviceProgram? ProgramOf(Material material, Phase phase, int step)
    {
        // Steps take the places after their phase, which works because Copy, the phase with steps,
        // is the last.
        var place = (int)phase + step;
        if (material.Programs.TryGet(place, _session, out var program))
            return program;

        if (Shader.Find(material.Shader) is not { } shader)
            Log.Error($"There is no shader '{material.Shader}' for the material '{material.Name}'.");
        else if (shader.PassOf(phase, step) is { } pass)
            program = ProgramOf(shader, pass, material.Switches);
        // Null is kept as well, for a shader with no pass here and for one that isn't found.
        material.Programs.Keep(place, _session, program);
        return program;
    }

    private static DeviceProgram? ProgramOf(Shader shader, Pass pass, IEnumerable<string> switches)
    {
        // Words in both lists are defined once: A and B from the pass with B and C from the
        // material give A, B, C. The key holds these lines, so each set of words has its own
        // program.
        var defines = string.Concat(pass.Keywords.Concat(switches).Distinct().Select(word => $"#define {word}\n"));
        var key = $"{shader.Name} {pass.Phase} {pass.Step}\n{defines}";
        if (_programs.TryGetValue(key, out var program))
            return program;

        try
        {
            program = Compile(shader, pass, defines);
        }
        catch (InvalidOperationException e)
        {
            Log.Error($"The shader '{shader.Name}' doesn't compile: {e.Message}");
        }

        return _programs[key] = program;
    }

    /// <summary>
    /// Both stages come from the same source, which tells them apart by VERTEX. Throws with the
    /// device's message when a stage or the link fails.
    /// </summary>
    private static DeviceProgram Compile(Shader shader, Pass pass, string defines)
    {
        var id = _gl.CreateProgram();
        _gl.AttachShader(id, CompileStage(ShaderType.VertexShader, "#define VERTEX\n" + defines, shader.Source));
        _gl.AttachShader(id, CompileStage(ShaderType.FragmentShader, defines, shader.Source));
        _gl.LinkProgram(id);
        if (_gl.GetProgram(id, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException(_gl.GetProgramInfoLog(id));

        // FindSettings gives units to the program in use, and the list below is filled while this
        // one is. Forgetting the last program makes the next Use set its own again.
        _gl.UseProgram(id);
        _program = null;
        return new DeviceProgram(id, pass)
        {
            ToScreen = _gl.GetUniformLocation(id, "toScreen"),
            ToViewer = _gl.GetUniformLocation(id, "toViewer"),
            Time = _gl.GetUniformLocation(id, "time"),
            World = _gl.GetUniformLocation(id, "world"),
            Joints = _gl.GetUniformLocation(id, "joints"),
            Rows = _gl.GetUniformLocation(id, "rows"),
            Settings = [.. FindSettings(id, shader)],
        };
    }

    private static uint CompileStage(ShaderType type, string defines, string source)
    {
        var id = _gl.CreateShader(type);
        // OpenGL wants the version first, and the words have to be defined before the common code
        // and the source can ask for them.
        _gl.ShaderSource(id, $"#version {ShaderLevel} core\n{defines}{_common}{source}");
        _gl.CompileShader(id);
        return _gl.GetShader(id, ShaderParameterName.CompileStatus) != 0
            ? id
            : throw new InvalidOperationException(_gl.GetShaderInfoLog(id));
    }

    /// <summary>
    /// Leaves out properties that the compiled program doesn't use, as they have no place. Textures
    /// get units 0, 1, 2 and so on in the order of the properties, and their setting keeps the unit
    /// instead of the uniform's place.
    /// </summary>
    private static IEnumerable<DeviceProgram.Setting> FindSettings(uint id, Shader shader)
    {
        var unit = 0;
        foreach (var (name, property) in shader.Properties)
        {
            var place = _gl.GetUniformLocation(id, name);
            if (place < 0)
                continue;

            if (property.Type == "sampler2D")
            {
                _gl.Uniform1(place, unit);
                place = unit++;
            }

            yield return new(name, property.Type, place, property.Default);
        }
    }

    private static void Set(int place, in Vector4 value) => _gl.Uniform4(place, value.X, value.Y, value.Z, value.W);

    private static void Set(int place, ReadOnlySpan<float> values) => _gl.Uniform1(place, values);

    /// <summary>
    /// Sent without turning, so the rows of the matrix become columns in the shader. There the
    /// matrix stands left of the vector, where System.Numerics has it on the right.
    /// </summary>
    private static void Set(int place, Matrix4x4 value) => _gl.UniformMatrix4(place, 1, false, (float*)&value);
}
