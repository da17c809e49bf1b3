namespace Qel.Engine;

/// <summary>Everything around a draw call that isn't part of a shader. The device changes only what differs.</summary>
internal readonly record struct DrawState(DepthUse Depth, Faces Faces, Blend Blend, Stencil Stencil)
{
    /// <summary>All parts of a target can be written.</summary>
    public static DrawState Clearing { get; } = new(DepthUse.TestAndWrite, Faces.Both, Blend.None, default);
}

/// <summary>How a new colour mixes with the one that is there.</summary>
internal readonly record struct Blend(BlendFactor Source, BlendFactor Target, BlendOperation Operation)
{
    public static Blend None { get; } = new(BlendFactor.One, BlendFactor.Zero, BlendOperation.Add);
}
