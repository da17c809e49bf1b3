/*
 * Keeps copies of textures, meshes, quads and canvas meshes on the graphics device. The CopyOf
 * methods are the way in: they make a copy when there is none for the current session, and send
 * the content when the copy's version differs from the source's. A copy whose Version is below
 * zero has received nothing yet, so its first upload sends everything. Textures go up in strips of
 * rows turned upside down, meshes as a buffer of corners and one of indices. Release only puts
 * copies in a queue; FreeReleased later deletes them from the device.
 */
using Silk.NET.OpenGL;

namespace Qel.Engine;

/// <summary>The device's copies of textures and meshes.</summary>
public static unsafe partial class Device
{
    /// <summary>
    /// Bytes that one strip of an upload aims at. A picture 1024 pixels wide with 4 bytes a pixel
    /// has rows of 4096 bytes, so 16 rows go at a time.
    /// </summary>
    private const int StripBytes = 1 << 16;

    /// <summary>
    /// Two triangles that share the edge from corner 0 to corner 2 and wind the same way.
    /// </summary>
    private static readonly int[] _quadCorners = [0, 1, 2, 0, 2, 3];
    /// <summary>
    /// Serves every run of quads, as quad n has the corners 4n to 4n + 3 in all of them. It only
    /// grows.
    /// </summary>
    private static ushort[] _quadIndices = [];

    /// <summary>
    /// The offsets have to match how Vertex lies in memory. Three signed bytes at 12 leave byte 15
    /// for the whole number, and the two half floats at 20 end at byte 24.
    /// </summary>
    private static readonly Part[] _vertexParts =
    [
        new(0, 3, VertexAttribPointerType.Float, 0),
        new(1, 3, VertexAttribPointerType.Byte, 12),
        new(8, 1, VertexAttribPointerType.UnsignedByte, 15) { IsNumber = true },
        new(3, 4, VertexAttribPointerType.UnsignedByte, 16),
        new(4, 2, VertexAttribPointerType.HalfFloat, 20),
    ];

    /// <summary>
    /// The offsets have to match how CanvasVertex lies in memory; the last pair of floats ends at
    /// byte 76.
    /// </summary>
    private static readonly Part[] _canvasParts =
    [
        new(0, 3, VertexAttribPointerType.Float, 0),
        new(1, 3, VertexAttribPointerType.Float, 12),
        new(2, 4, VertexAttribPointerType.Float, 24),
        new(3, 4, VertexAttribPointerType.UnsignedByte, 40),
        new(4, 2, VertexAttribPointerType.Float, 44),
        new(5, 2, VertexAttribPointerType.Float, 52),
        new(6, 2, VertexAttribPointerType.Float, 60),
        new(7, 2, VertexAttribPointerType.Float, 68),
    ];

    /// <summary>Makes the device's copy ahead of time, as a large one takes longer than a frame has.</summary>
    public static void Prepare(Texture texture)
    {
        if (IsOpen)
            CopyOf(texture);
    }

    /// <summary>Takes back a copy that nobody uses any more; any thread may call this.</summary>
    internal static void Release(DeviceCopy copy)
    {
        // Only queues the copy, as OpenGL calls need the thread that has the context. The flag
        // keeps a copy from being queued again.
        if (!copy.IsReleased)
            _released.Enqueue(copy);
        copy.IsReleased = true;
    }

    private static void FreeReleased()
    {
        if (_released.IsEmpty)
            return;

        // Their numbers will be given out again.
        _state.ForgetBindings();
        while (_released.TryDequeue(out var copy))
        {
            // Numbers from another session mean nothing here, or belong to something else by now.
            if (copy.Session != _session)
                continue;

            // OpenGL ignores the number 0, so the same calls serve textures, which have no
            // buffers, and meshes, which have no texture.
            _gl.DeleteTexture(copy.Texture);
            _gl.DeleteVertexArray(copy.Layout);
            _gl.DeleteBuffer(copy.Corners);
            _gl.DeleteBuffer(copy.Indices);
            _gl.DeleteFramebuffer(copy.Frame);
            // Both are one frame when the target has no extra samples.
            if (copy.SmoothFrame != copy.Frame)
                _gl.DeleteFramebuffer(copy.SmoothFrame);
            foreach (var surface in copy.Surfaces)
                _gl.DeleteRenderbuffer(surface);
        }
    }

    private static DeviceCopy CopyOf(Texture texture)
    {
        var copy = texture.OnDevice;
        // Holds for a missing copy too, since null differs from any session.
        if (copy?.Session != _session)
            copy = texture.OnDevice = Create(texture);
        // Without pixels, as when only the device draws into the texture, there is nothing to send
        // and the copy keeps what it has.
        if (copy.Version != texture.Version && texture.Pixels is not null)
            Upload(texture, copy);
        return copy;
    }

    /// <summary>
    /// Gets memory of the right size and format but no content; CopyOf sends the pixels afterwards.
    /// </summary>
    private static DeviceCopy Create(Texture texture)
    {
        var copy = new DeviceCopy(_session) { Texture = _gl.GenTexture() };
        _state.BindForUpload(copy.Texture);
        var (format, pixels, type) = LayoutOf(texture.Format);
        // First, as by default a texture gets memory for smaller copies.
        SetSampling(texture);
        _gl.TexImage2D(
            TextureTarget.Texture2D, 0, (int)format, (uint)texture.Width, (uint)texture.Height, 0, pixels, type,
            null);
        if (texture is RenderTexture target)
            AddFrames(target, copy);
        return copy;
    }

    /// <summary>
    /// The layout has to agree with the texture's BytesOfPixel, since Upload cuts the pixels into
    /// rows by it: one byte for Alpha, four floats for Numbers, four bytes for the rest.
    /// </summary>
    private static (InternalFormat Inner, PixelFormat Layout, PixelType Type) LayoutOf(TextureFormat format) => format switch
    {
        TextureFormat.Alpha => (InternalFormat.R8, PixelFormat.Red, PixelType.UnsignedByte),
        TextureFormat.Numbers => (InternalFormat.Rgba32f, PixelFormat.Rgba, PixelType.Float),
        _ => (InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte),
    };

    /// <summary>
    /// Works on the texture that is bound for upload. It runs when a copy is made and before each
    /// upload, so a changed filter or wrap reaches the device with the next of these.
    /// </summary>
    private static void SetSampling(Texture texture)
    {
        var isSharp = texture.Filter == TextureFilter.Sharp;
        // Smooths within the one smaller copy that fits best and doesn't mix two of them. A sharp
        // texture uses none of them.
        var far = texture.HasMipmaps ? TextureMinFilter.LinearMipmapNearest : TextureMinFilter.Linear;
        var wrap = (int)(texture.Wrap == TextureWrap.Repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        Set(TextureParameterName.TextureMinFilter, (int)(isSharp ? TextureMinFilter.Nearest : far));
        Set(TextureParameterName.TextureMagFilter, (int)(isSharp ? TextureMagFilter.Nearest : TextureMagFilter.Linear));
        Set(TextureParameterName.TextureWrapS, wrap);
        Set(TextureParameterName.TextureWrapT, wrap);
        if (texture.Format != TextureFormat.Alpha)
            return;

        // Shaders see white with this alpha.
        Set(TextureParameterName.TextureSwizzleR, (int)GLEnum.One);
        Set(TextureParameterName.TextureSwizzleG, (int)GLEnum.One);
        Set(TextureParameterName.TextureSwizzleB, (int)GLEnum.One);
        Set(TextureParameterName.TextureSwizzleA, (int)GLEnum.Red);

        static void Set(TextureParameterName name, int value) =>
            _gl.TexParameter(TextureTarget.Texture2D, name, value);
    }

    /// <summary>Sends the rows that have changed. The device counts rows from below.</summary>
    private static void Upload(Texture texture, DeviceCopy copy)
    {
        // A new copy needs all rows, whatever the texture has noted as changed.
        var (top, height) = copy.Version < 0 ? (0, texture.Height) : texture.TakeChangedRows();
        copy.Version = texture.Version;
        var (_, layout, type) = LayoutOf(texture.Format);
        var row = texture.Width * texture.BytesOfPixel;
        _state.BindForUpload(copy.Texture);
        SetSampling(texture);
        // In strips, so that no second copy of a large picture is needed.
        var strip = Math.Clamp(StripBytes / row, 1, Math.Max(1, height));
        var rows = new byte[strip * row];
        for (var start = top; start < top + height; start += strip)
        {
            // The last strip may be shorter. TurnOver goes by the length of its source, so a short
            // strip still lands at the start of the buffer.
            var count = Math.Min(strip, top + height - start);
            TurnOver(texture.Pixels.AsSpan(start * row, count * row), rows, row);
            fixed (byte* first = rows)
            {
                // The row offset counts from below. With 100 rows in strips of 16, the first strip
                // goes to rows 84 to 99, and the last, 4 rows from row 96, goes to row 0.
                _gl.TexSubImage2D(
                    TextureTarget.Texture2D, 0, 0, texture.Height - start - count, (uint)texture.Width, (uint)count,
                    layout, type, first);
            }
        }

        // All smaller copies are sent again even if only a few rows have changed, as each is made
        // from the whole picture.
        if (texture.HasMipmaps)
            UploadMipmaps(texture);
        texture.GiveBackPixels();
    }

    /// <summary>
    /// Takes the smaller pictures that the texture brings along, or works them out from its pixels.
    /// Each one has four bytes a pixel.
    /// </summary>
    private static void UploadMipmaps(Texture texture)
    {
        var level = 0;
        // Its pixels were sent just before this, so they are there.
        foreach (var (width, height, pixels) in texture.Smaller ?? Mipmaps.Of(texture.Width, texture.Height, texture.Pixels!))
        {
            var turned = new byte[pixels.Length];
            TurnOver(pixels, turned, width * 4);
            fixed (byte* first = turned)
            {
                // Counts up before use, as level 0 is the picture itself.
                _gl.TexImage2D(
                    TextureTarget.Texture2D, ++level, (int)InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba,
                    PixelType.UnsignedByte, first);
            }
        }
    }

    /// <summary>
    /// Writes the rows in reverse order, so A, B, C become C, B, A. The length has to be a whole
    /// number of rows.
    /// </summary>
    private static void TurnOver(ReadOnlySpan<byte> pixels, Span<byte> turned, int row)
    {
        for (var start = 0; start < pixels.Length; start += row)
            pixels.Slice(start, row).CopyTo(turned[(pixels.Length - start - row)..]);
    }

    /// <summary>
    /// Makes one frame around the texture and, for a target with several samples, a second one
    /// around surfaces that hold them. The frame made last stays bound on return.
    /// </summary>
    private static void AddFrames(RenderTexture target, DeviceCopy copy)
    {
        copy.Frame = copy.SmoothFrame = _gl.GenFramebuffer();
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, copy.Frame);
        _gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D,
            copy.Texture, 0);
        if (target.Samples > 1)
        {
            copy.SmoothFrame = _gl.GenFramebuffer();
            _gl.BindFramebuffer(FramebufferTarget.Framebuffer, copy.SmoothFrame);
            Attach(target.Format == TextureFormat.Alpha ? InternalFormat.R8 : InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        }

        // Goes to the frame bound last, which is the one that gets drawn into: the frame with
        // samples if there is one, otherwise the texture's own.
        if (target.HasDepth)
            Attach(InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment);

        void Attach(InternalFormat format, FramebufferAttachment place)
        {
            var surface = _gl.GenRenderbuffer();
            // Noted so that FreeReleased can delete it with the copy.
            copy.Surfaces.Add(surface);
            _gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, surface);
            // Zero samples give a plain surface.
            _gl.RenderbufferStorageMultisample(
                RenderbufferTarget.Renderbuffer, target.Samples > 1 ? (uint)target.Samples : 0, format,
                (uint)target.Width, (uint)target.Height);
            _gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, surface);
        }
    }

    private static DeviceCopy CopyOf(Mesh mesh)
    {
        var copy = mesh.OnDevice;
        if (copy?.Session != _session)
            copy = mesh.OnDevice = CreateMesh<Vertex>(_vertexParts);
        if (copy.Version != mesh.Version)
            Upload<Vertex, ushort>(copy, mesh.Version, mesh.Vertices, mesh.Indices);
        return copy;
    }

    private static DeviceCopy CopyOf(Quads quads)
    {
        var copy = quads.OnDevice;
        if (copy?.Session != _session)
            copy = quads.OnDevice = CreateMesh<Vertex>(_vertexParts);
        if (copy.Version != quads.Version)
            Upload(copy, quads.Version, quads.Corners, QuadIndices(quads.Count));
        return copy;
    }

    /// <summary>
    /// Gives the indices for so many quads, and makes the shared array longer when it is too short.
    /// Five quads make room for 8, which is 48 indices. Index 7 belongs to quad 1 and its corner 1,
    /// so it holds 4 + 1 = 5. As an index has 16 bits, 16384 quads are the most it can number.
    /// </summary>
    private static ReadOnlySpan<ushort> QuadIndices(int count)
    {
        if (_quadIndices.Length < count * 6)
        {
            _quadIndices = new ushort[(int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)count) * 6];
            for (var i = 0; i < _quadIndices.Length; i++)
                _quadIndices[i] = (ushort)(i / 6 * 4 + _quadCorners[i % 6]);
        }

        return _quadIndices.AsSpan(0, count * 6);
    }

    private static DeviceCopy CopyOf(CanvasMesh mesh)
    {
        var copy = mesh.OnDevice;
        if (copy?.Session != _session)
            copy = mesh.OnDevice = CreateMesh<CanvasVertex>(_canvasParts);
        if (copy.Version != mesh.Version)
        {
            // The arrays may be longer than what is in use, so only the counted part is sent.
            Upload<CanvasVertex, uint>(
                copy, mesh.Version, mesh.Vertices.AsSpan(0, mesh.VertexCount), mesh.Indices.AsSpan(0, mesh.IndexCount));
        }

        return copy;
    }

    /// <summary>
    /// Makes empty buffers and a layout that knows them. The layout has to be bound first, as it
    /// records the index buffer and the parts set while it is bound.
    /// </summary>
    private static DeviceCopy CreateMesh<T>(ReadOnlySpan<Part> parts) where T : unmanaged
    {
        var copy = new DeviceCopy(_session)
        {
            Layout = _gl.GenVertexArray(),
            Corners = _gl.GenBuffer(),
            Indices = _gl.GenBuffer(),
        };
        _state.BindLayout(copy.Layout);
        // Describe ties each part to the buffer that is bound here at that moment.
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, copy.Corners);
        _gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, copy.Indices);
        Describe<T>(parts);
        return copy;
    }

    /// <summary>Tells the layout in work where a corner's parts stand in the buffer in work.</summary>
    private static void Describe<T>(ReadOnlySpan<Part> parts) where T : unmanaged
    {
        foreach (var part in parts)
        {
            _gl.EnableVertexAttribArray(part.Place);
            // A whole number reaches the shader as an integer; the other call would turn it into a
            // float.
            if (part.IsNumber)
                _gl.VertexAttribIPointer(part.Place, part.Count, VertexAttribIType.UnsignedByte, (uint)sizeof(T), (void*)part.Start);
            else
                _gl.VertexAttribPointer(part.Place, part.Count, part.Type, part.IsNormalized, (uint)sizeof(T), (void*)part.Start);
        }
    }

    private static void Upload<TCorner, TIndex>(
        DeviceCopy copy, int version, ReadOnlySpan<TCorner> corners, ReadOnlySpan<TIndex> indices)
        where TCorner : unmanaged where TIndex : unmanaged
    {
        // Read before the version is overwritten, as that is what marks a new copy.
        var isFirst = copy.Version < 0;
        copy.Version = version;
        _state.BindLayout(copy.Layout);
        // The layout brings its index buffer along but not this one, so it is bound by hand.
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, copy.Corners);
        copy.Room = (
            Fill(BufferTargetARB.ArrayBuffer, corners, copy.Room.Corners, isFirst),
            Fill(BufferTargetARB.ElementArrayBuffer, indices, copy.Room.Indices, isFirst));
    }

    /// <summary>
    /// Sends what fits into the buffer that is there. A mesh that changes gets room to grow in, since a new buffer each
    /// time costs more.
    /// </summary>
    private static int Fill<T>(BufferTargetARB buffer, ReadOnlySpan<T> content, int room, bool isFirst) where T : unmanaged
    {
        // Room is counted in bytes. A mesh that starts with 3000 bytes gets just that; when it
        // grows to 3200 it gets a buffer of 4096, and later content up to that size goes into the
        // same buffer. Old bytes behind shorter content stay, but draws stop at the mesh's own
        // count.
        var size = content.Length * sizeof(T);
        if (isFirst)
        {
            _gl.BufferData(buffer, content, BufferUsageARB.StaticDraw);
            return size;
        }

        if (size > room)
        {
            room = (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)size);
            _gl.BufferData(buffer, (nuint)room, null, BufferUsageARB.StreamDraw);
        }

        _gl.BufferSubData(buffer, 0, content);
        return room;
    }

    /// <summary>Where a part of a corner stands, and which of the shaders' inputs it feeds.</summary>
    private readonly record struct Part(uint Place, int Count, VertexAttribPointerType Type, nint Start)
    {
        public bool IsNumber { get; init; }

        /// <summary>
        /// Bytes reach the shader as fractions, unsigned ones from 0 to 1 and signed ones from -1
        /// to 1. Floats stay as they are.
        /// </summary>
        public bool IsNormalized => Type is VertexAttribPointerType.Byte or VertexAttribPointerType.UnsignedByte;
    }
}
