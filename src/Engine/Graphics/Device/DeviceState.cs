/*
 * Remembers what OpenGL was last told about textures, vertex layout, depth, faces, blending and
 * stencil, and passes a call on only where the new value differs. Device hands it layouts to bind
 * and a whole DrawState, which Apply compares part by part. The memory holds good only while these
 * settings are changed through this object: a direct GL call for one of them would cause a later,
 * needed call to be skipped.
 */
using Silk.NET.OpenGL;

namespace Qel.Engine;

/// <summary>How the device is set, so that it is only told what changes.</summary>
internal sealed class DeviceState(GL gl)
{
    private readonly uint[] _textures = new uint[16];
    private DrawState? _state;
    private uint _layout;

    public void BindLayout(uint layout)
    {
        if (_layout == layout)
            return;

        _layout = layout;
        gl.BindVertexArray(layout);
    }

    /// <summary>Takes the last unit, which no shader uses.</summary>
    public void BindForUpload(uint texture)
    {
        // Forgetting the slot first forces a real bind even for the texture it already holds.
        // Otherwise BindTexture would return early and could leave another unit active, so that
        // the upload would reach that unit's texture.
        _textures[^1] = 0;
        BindTexture(_textures.Length - 1, texture);
    }

    public void BindTexture(int unit, uint texture)
    {
        if (_textures[unit] == texture)
            return;

        _textures[unit] = texture;
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, texture);
    }

    /// <summary>Changes what differs.</summary>
    public void Apply(in DrawState state)
    {
        if (_state == state)
            return;

        // Before the first call _state is null, which differs from every value, so all four parts
        // are set.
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

    /// <summary>Numbers of textures and layouts may mean others from now on.</summary>
    public void ForgetBindings()
    {
        // OpenGL may hand out the numbers of deleted objects again, so an equal number doesn't
        // prove that the same object is bound. The DrawState holds no such numbers and stays.
        _textures.AsSpan().Clear();
        _layout = 0;
    }

    private void Apply(DepthUse depth)
    {
        Switch(EnableCap.DepthTest, depth != DepthUse.None);
        gl.DepthMask(depth == DepthUse.TestAndWrite);
        gl.DepthFunc(DepthFunction.Lequal);
    }

    private void Apply(Faces faces)
    {
        Switch(EnableCap.CullFace, faces != Faces.Both);
        // Faces names the side that is shown, OpenGL the side that is left out, hence the
        // exchange.
        gl.CullFace(faces == Faces.Back ? TriangleFace.Front : TriangleFace.Back);
    }

    private void Apply(Blend blend)
    {
        Switch(EnableCap.Blend, blend != Blend.None);
        gl.BlendEquationSeparate(
            blend.Operation == BlendOperation.ReverseSubtract ? BlendEquationModeEXT.FuncReverseSubtract : BlendEquationModeEXT.FuncAdd,
            BlendEquationModeEXT.FuncAdd);

        // What covers the target makes it more opaque. Light that is added leaves its transparency alone.
        var covers = blend.Target == BlendFactor.OneMinusSourceAlpha;
        // For alpha, 0.5 over 0.5 gives 0.5 + 0.5 * (1 - 0.5) = 0.75 where the colour covers;
        // otherwise the target keeps its 0.5.
        gl.BlendFuncSeparate(
            Factor(blend.Source), Factor(blend.Target),
            covers ? BlendingFactor.One : BlendingFactor.Zero,
            covers ? BlendingFactor.OneMinusSrcAlpha : BlendingFactor.One);
    }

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

    private void Apply(in Stencil stencil)
    {
        Switch(EnableCap.StencilTest, stencil.Comparison != Comparison.None);
        gl.ColorMask(!stencil.HidesColor, !stencil.HidesColor, !stencil.HidesColor, !stencil.HidesColor);
        if (stencil.Comparison == Comparison.None)
        {
            gl.StencilMask(255); // so that clearing reaches all of it
            return;
        }

        gl.StencilMask((uint)stencil.WriteMask);
        // Counts on Comparison following OpenGL's order from 1 on: 1 gives Never, 2 Less and 8
        // Always.
        gl.StencilFunc(StencilFunction.Never + (int)stencil.Comparison - 1, stencil.Reference, (uint)stencil.ReadMask);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, stencil.Operation switch
        {
            StencilOperation.Zero => StencilOp.Zero,
            StencilOperation.Replace => StencilOp.Replace,
            StencilOperation.Increase => StencilOp.Incr,
            _ => StencilOp.Keep,
        });
    }

    private void Switch(EnableCap what, bool isOn)
    {
        if (isOn)
            gl.Enable(what);
        else
            gl.Disable(what);
    }
}
