/*
 * Draws meshes, canvas runs and quads, and remembers what the device is set to so that equal
 * settings aren't sent twice. Each Draw first lets Use choose the program and set state, settings
 * and textures, and gives up if there is no program. Then it binds the layout of the device's
 * copy, sends where the thing stands if the program needs that, and draws. The remembered values
 * hold only as long as bindings and state change through the methods here.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Qel.Engine;

/// <summary>Draws, and sets what stands around draw calls.</summary>
public static unsafe partial class Device
{
    /// <summary>
    /// The texture bound at each unit, 0 for none.
    /// </summary>
    private static readonly uint[] _textures = new uint[16];

    /// <summary>
    /// What was applied last. While it is null, every group of settings counts as changed.
    /// </summary>
    private static DrawState? _state;
    private static uint _layout;

    /// <summary>Draws a solid mesh. Three rows of numbers place each of its joints; a plain mesh has one.</summary>
    public static void Draw(Mesh mesh, Material material, Phase phase, ReadOnlySpan<Vector4> joints)
    {
        if (Use(material, phase, picture: null) is not { } program)
            return;

        var copy = CopyOf(mesh);
        BindLayout(copy.Layout);
        // The rows go to the program in use, so Use has to come first. Two joints make 6 rows.
        fixed (Vector4* rows = joints)
            _gl.Uniform4(program.Joints, (uint)joints.Length, (float*)rows);
        // The indices without details stand first, so a shorter count leaves the details out. A
        // mesh that marks none is drawn whole.
        var count = program.Pass.LeavesOutDetails && mesh.InkIndices > 0 ? mesh.InkIndices : mesh.Indices.Length;
        _gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedShort, null);
    }

    /// <summary>Draws a run of a canvas. An unchanged canvas costs neither an upload nor memory.</summary>
    public static void Draw(CanvasMesh mesh, in CanvasRange range, in Matrix4x4 world)
    {
        if (Use(range.Material, Phase.Canvas, range.Texture, range.Stencil) is not { } program)
            return;

        BindLayout(CopyOf(mesh).Layout);
        Set(program.World, world);
        // The start is given in bytes: index 6 is at byte 24.
        _gl.DrawElements(
            PrimitiveType.Triangles, (uint)range.IndexCount, DrawElementsType.UnsignedInt,
            (void*)(range.FirstIndex * sizeof(uint)));
    }

    /// <summary>
    /// Sends no placement, so the corners are taken as they stand. An empty run ends before
    /// anything is set or uploaded.
    /// </summary>
    public static void Draw(Quads quads, Material material, Phase phase)
    {
        if (quads.Count == 0 || Use(material, phase, picture: null) is null)
            return;

        BindLayout(CopyOf(quads).Layout);
        _gl.DrawElements(PrimitiveType.Triangles, (uint)quads.Count * 6, DrawElementsType.UnsignedShort, null);
    }

    private static void BindLayout(uint layout)
    {
        if (_layout == layout)
            return;

        _layout = layout;
        _gl.BindVertexArray(layout);
    }

    /// <summary>Takes the last unit, which no shader uses.</summary>
    private static void BindForUpload(uint texture)
    {
        // Makes BindTexture go through even if the texture is bound here already. It would
        // otherwise return without making this unit the active one, and the upload would hit the
        // texture of another unit.
        _textures[^1] = 0;
        BindTexture(_textures.Length - 1, texture);
    }

    private static void BindTexture(int unit, uint texture)
    {
        if (_textures[unit] == texture)
            return;

        _textures[unit] = texture;
        _gl.ActiveTexture(TextureUnit.Texture0 + unit);
        _gl.BindTexture(TextureTarget.Texture2D, texture);
    }

    /// <summary>
    /// Sends only the groups that differ from the last state.
    /// </summary>
    private static void Apply(in DrawState state)
    {
        if (_state == state)
            return;

        if (_state?.Depth != state.Depth)
            Apply(state.Depth);
        if (_state?.Faces != state.Faces)
            Apply(state.Faces);
        if (_state?.Blend != state.Blend)
            Apply(state.Blend);
        if (_state?.Stencil != state.Stencil)
            Apply(state.Stencil);
        _state = state;
    }

    private static void Apply(DepthUse depth)
    {
        Switch(EnableCap.DepthTest, depth != DepthUse.None);
        _gl.DepthMask(depth == DepthUse.TestAndWrite);
        // Equal depth passes, so a later pass can draw over the same surface.
        _gl.DepthFunc(DepthFunction.Lequal);
    }

    private static void Apply(Faces faces)
    {
        Switch(EnableCap.CullFace, faces != Faces.Both);
        // Faces names the side that shows, so the other one is culled.
        _gl.CullFace(faces == Faces.Back ? TriangleFace.Front : TriangleFace.Back);
    }

    private static void Apply(Blend blend)
    {
        Switch(EnableCap.Blend, blend != Blend.None);
        // Only the colour can be subtracted; alpha is added in any case.
        _gl.BlendEquationSeparate(
            blend.Operation == BlendOperation.ReverseSubtract ? BlendEquationModeEXT.FuncReverseSubtract : BlendEquationModeEXT.FuncAdd,
            BlendEquationModeEXT.FuncAdd);

        // Only what covers makes the target less transparent.
        var covers = blend.Target == BlendFactor.OneMinusSourceAlpha;
        // Half covering on a target with alpha 0.5 gives 0.5 + 0.5 * 0.5 = 0.75. Any other blend
        // leaves the target's alpha alone.
        _gl.BlendFuncSeparate(
            Factor(blend.Source), Factor(blend.Target),
            covers ? BlendingFactor.One : BlendingFactor.Zero,
            covers ? BlendingFactor.OneMinusSrcAlpha : BlendingFactor.One);
    }

    /// <summary>
    /// Numbers without a name here, such as 9, count as One.
    /// </summary>
    private static BlendingFactor Factor(BlendFactor factor) => factor switch
    {
        BlendFactor.Zero => BlendingFactor.Zero,
        BlendFactor.TargetColor => BlendingFactor.DstColor,
        BlendFactor.SourceColor => BlendingFactor.SrcColor,
        BlendFactor.OneMinusTargetColor => BlendingFactor.OneMinusDstColor,
        BlendFactor.SourceAlpha => BlendingFactor.SrcAlpha,
        BlendFactor.OneMinusSourceColor => BlendingFactor.OneMinusSrcColor,
        BlendFactor.TargetAlpha => BlendingFactor.DstAlpha,
        BlendFactor.OneMinusTargetAlpha => BlendingFactor.OneMinusDstAlpha,
        BlendFactor.OneMinusSourceAlpha => BlendingFactor.OneMinusSrcAlpha,
        _ => BlendingFactor.One,
    };

    private static void Apply(in Stencil stencil)
    {
        Switch(EnableCap.StencilTest, stencil.Comparison != Comparison.None);
        // Set even without a stencil test, so that colours hidden by an earlier state come back.
        _gl.ColorMask(!stencil.HidesColor, !stencil.HidesColor, !stencil.HidesColor, !stencil.HidesColor);
        if (stencil.Comparison == Comparison.None)
        {
            _gl.StencilMask(255); // so that clearing reaches all of it
            return;
        }

        _gl.StencilMask((uint)stencil.WriteMask);
        // Comparisons count from 1 in OpenGL's order, so 1 becomes Never and 2 Less.
        _gl.StencilFunc(StencilFunction.Never + (int)stencil.Comparison - 1, stencil.Reference, (uint)stencil.ReadMask);
        // The value changes only where both the stencil and the depth test pass.
        _gl.StencilOp(StencilOp.Keep, StencilOp.Keep, stencil.Operation switch
        {
            StencilOperation.Zero => StencilOp.Zero,
            StencilOperation.Replace => StencilOp.Replace,
            StencilOperation.Increase => StencilOp.Incr,
            _ => StencilOp.Keep,
        });
    }

    private static void Switch(EnableCap what, bool isOn)
    {
        if (isOn)
            _gl.Enable(what);
        else
            _gl.Disable(what);
    }
}
