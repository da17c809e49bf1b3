using System.Collections.Concurrent;
using System.Numerics;
using Silk.NET.OpenGL;

namespace Qel.Engine;

/// <summary>
/// The graphics device: a thin layer over OpenGL 3.3 that draws the engine's meshes and textures. It keeps copies of
/// them, which it renews when their version has risen. While it isn't open, the game steps without drawing.
/// </summary>
public static unsafe partial class Device
{
    /// <summary>The version of the shaders' language.</summary>
    public const int ShaderLevel = 330;

    private static readonly ConcurrentQueue<DeviceCopy> _released = new();

    private static GL _gl = null!; // there while the device is open, and only then is it asked
    private static DeviceState _state = null!; // the same
    private static bool _finishesFrames;
    private static int _session;
    private static RenderTexture? _target;
    private static RenderTexture? _behind;
    private static uint _noCorners;

    public static bool IsOpen { get; private set; }

    /// <summary>What draws, in its driver's words.</summary>
    public static string Name { get; private set; } = "";

    /// <inheritdoc cref="Name"/>
    public static string Version { get; private set; } = "";

    /// <summary>The picture for the window. It is drawn beside the window, whose own surface may lack a stencil.</summary>
    public static RenderTexture Frame { get; private set; } = new(1, 1);

    /// <summary>Starts on the window's context. Without a display nothing else waits for the end of a frame.</summary>
    public static void Open(Func<string, nint> find, bool finishesFrames)
    {
        _gl = GL.GetApi(find);
        _state = new DeviceState(_gl);
        (Name, Version) = (_gl.GetStringS(StringName.Renderer), _gl.GetStringS(StringName.Version));
        _finishesFrames = finishesFrames;
        _gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        _gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        _gl.FrontFace(FrontFaceDirection.CW);
        Frame = MakeFrame();
        _noCorners = _gl.GenVertexArray();
        _canDrawInstances = find("glDrawElementsInstanced") != 0 && find("glBindBufferRange") != 0;
        _session++;
        IsOpen = true;
    }

    public static void Close()
    {
        IsOpen = false;
        _session++; // the copies of all textures and meshes go with the context
        _programs.Clear();
        _program = null;
    }

    /// <summary>Draws a solid mesh. Three rows of numbers place each of its joints; a plain mesh has one.</summary>
    public static void Draw(Mesh mesh, Material material, Phase phase, ReadOnlySpan<Vector4> joints)
    {
        if (Use(material, phase, picture: null) is not { } program)
            return;

        var copy = CopyOf(mesh);
        _state.BindLayout(copy.Layout);
        fixed (Vector4* rows = joints)
            _gl.Uniform4(program.Joints, (uint)joints.Length, (float*)rows);
        var (_, count) = mesh.StretchOf(Range.All, program.Pass.LeavesOutDetails);
        _gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedShort, null);
    }

    /// <summary>Draws a run of a canvas. An unchanged canvas costs neither an upload nor memory.</summary>
    public static void Draw(CanvasMesh mesh, in CanvasRange range, in Matrix4x4 world)
    {
        if (Use(range.Material, Phase.Canvas, range.Texture, range.Stencil) is not { } program)
            return;

        _state.BindLayout(CopyOf(mesh).Layout);
        Set(program.World, world);
        _gl.DrawElements(
            PrimitiveType.Triangles, (uint)range.IndexCount, DrawElementsType.UnsignedInt,
            (void*)(range.FirstIndex * sizeof(uint)));
    }

    public static void Draw(Quads quads, Material material, Phase phase)
    {
        if (quads.Count == 0 || Use(material, phase, picture: null) is null)
            return;

        _state.BindLayout(CopyOf(quads).Layout);
        _gl.DrawElements(PrimitiveType.Triangles, (uint)quads.Count * 6, DrawElementsType.UnsignedShort, null);
    }

    /// <summary>Draws a texture over the whole of another one, the way of the material's shader.</summary>
    public static void Copy(Texture from, RenderTexture to, Material material, int step = 0)
    {
        if (!IsOpen)
            return;

        Begin(to, default);
        if (Use(material, Phase.Copy, from, step: step) is not null)
        {
            _state.BindLayout(_noCorners);
            _gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        }

        End();
    }

    /// <summary>The next frame is as large as the screen, which may have changed.</summary>
    internal static void FitFrame()
    {
        if (new Vector2(Frame.Width, Frame.Height) == Screen.Size)
            return;

        Frame.Destroy();
        Frame = MakeFrame();
    }

    /// <summary>Draws into a texture from now on, from that view.</summary>
    internal static void Begin(RenderTexture target, in View view)
    {
        _target = target;
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, CopyOf(target).SmoothFrame);
        _gl.Viewport(0, 0, (uint)target.Width, (uint)target.Height);
        Look(view);
    }

    /// <summary>Empties the target: its colour, unless null, and its depth and stencil.</summary>
    internal static void Clear(Color? color)
    {
        _state.Apply(DrawState.Clearing);
        var what = ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit;
        if (color is { } all)
        {
            _gl.ClearColor(all.R, all.G, all.B, all.A);
            what |= ClearBufferMask.ColorBufferBit;
        }

        _gl.Clear(what);
    }

    /// <summary>Ends drawing into the target, which can then be shown as a texture.</summary>
    internal static void End()
    {
        _target?.Apply();
        if (_target is { Samples: > 1 } smooth)
            Blit(CopyOf(smooth).SmoothFrame, CopyOf(smooth).Frame, smooth, row: 0, ClearBufferMask.ColorBufferBit);
        _target = null;
    }

    /// <summary>
    /// Begins to draw what was asked for so far, while the game prepares the rest. A software renderer gains a lot.
    /// </summary>
    internal static void Flush()
    {
        _gl.Flush();
        _waitingCorners = 0;
    }

    /// <summary>Copies the colours, and if wanted depth and stencil, to a target of the same size.</summary>
    internal static void Copy(RenderTexture from, RenderTexture to, bool withDepth = false)
    {
        var what = ClearBufferMask.ColorBufferBit;
        if (withDepth)
            what |= ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit;
        Blit(CopyOf(from).SmoothFrame, CopyOf(to).SmoothFrame, from, row: 0, what);
    }

    /// <summary>Copies the colours to a higher target, from this row on, which is counted from below.</summary>
    internal static void CopyInto(RenderTexture from, RenderTexture to, int row) =>
        Blit(CopyOf(from).Frame, CopyOf(to).Frame, from, row, ClearBufferMask.ColorBufferBit);

    /// <summary>Puts the frame into the window, as large as it can be there.</summary>
    public static void Present(Vector2 window)
    {
        var place = Screen.FitInto(window);
        _state.Apply(DrawState.Clearing);
        _gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        _gl.ClearColor(0, 0, 0, 1);
        _gl.Clear(ClearBufferMask.ColorBufferBit);
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, CopyOf(Frame).Frame);
        var filter = place.Width == Frame.Width ? BlitFramebufferFilter.Nearest : BlitFramebufferFilter.Linear;
        _gl.BlitFramebuffer(
            0, 0, Frame.Width, Frame.Height, (int)place.X, (int)place.Y, (int)place.Max.X, (int)place.Max.Y,
            ClearBufferMask.ColorBufferBit, filter);
        if (_finishesFrames)
            _gl.Finish();
        FreeReleased();
    }

    /// <summary>Reads a target back into a texture with pixels.</summary>
    public static Texture Read(RenderTexture source)
    {
        var pixels = new byte[source.Width * source.Height * 4];
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, CopyOf(source).Frame);
        fixed (byte* start = pixels)
            _gl.ReadPixels(0, 0, (uint)source.Width, (uint)source.Height, PixelFormat.Rgba, PixelType.UnsignedByte, start);
        var turned = new byte[pixels.Length];
        TurnOver(pixels, turned, source.Width * 4);
        return new Texture(source.Width, source.Height, turned);
    }

    private static RenderTexture MakeFrame() => new((int)Screen.Size.X, (int)Screen.Size.Y) { Name = "Frame" };

    /// <summary>The picture as it is so far, for shaders that change what lies behind.</summary>
    private static RenderTexture CopyOfTarget()
    {
        var target = _target ?? Frame;
        if (_behind?.Width != target.Width || _behind.Height != target.Height)
        {
            _behind?.Destroy();
            _behind = new RenderTexture(target.Width, target.Height) { HasDepth = false };
        }

        Blit(CopyOf(target).SmoothFrame, CopyOf(_behind).Frame, target, row: 0, ClearBufferMask.ColorBufferBit);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, CopyOf(target).SmoothFrame);
        return _behind;
    }

    private static void Blit(uint from, uint to, RenderTexture size, int row, ClearBufferMask what)
    {
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from);
        _gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to);
        _gl.BlitFramebuffer(
            0, 0, size.Width, size.Height, 0, row, size.Width, row + size.Height, what, BlitFramebufferFilter.Nearest);
    }
}
