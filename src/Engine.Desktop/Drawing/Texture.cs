using Silk.NET.OpenGL;

namespace Engine.Desktop;

[Flags]
enum Sampling { None = 0, Repeats = 1, Nearest = 2, Mipmaps = 4 }

/// <summary>A picture on the graphics card that shaders read.</summary>
sealed unsafe class Texture : IDisposable
{
    const int MaxMipmapLevel = 5;

    readonly GL gl;
    readonly TextureTarget kind;
    int? selectedMipmap;

    public readonly uint Id;
    public readonly int Width;
    public readonly int Height;

    Texture(GL gl, TextureTarget kind, int width, int height)
    {
        this.gl = gl;
        this.kind = kind;
        Width = width;
        Height = height;
        Id = gl.GenTexture();
        Bind(TextureSlot.Scratch);
    }

    /// <summary>Four bytes a pixel.</summary>
    public Texture(GL gl, int width, int height, ReadOnlySpan<byte> pixels, Sampling sampling = Sampling.None)
        : this(gl, TextureTarget.Texture2D, width, height)
    {
        fixed (byte* first = pixels)
            Fill(InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte, first);
        var hasMipmaps = sampling.HasFlag(Sampling.Mipmaps) && !pixels.IsEmpty;
        if (hasMipmaps)
            AddMipmaps(pixels);

        SetSampling(sampling, hasMipmaps);
    }

    public Texture(GL gl, int width, int height, ReadOnlySpan<Vector4> pixels, Sampling sampling = Sampling.None)
        : this(gl, TextureTarget.Texture2D, width, height)
    {
        fixed (Vector4* first = pixels)
            Fill(InternalFormat.Rgba32f, PixelFormat.Rgba, PixelType.Float, first);
        SetSampling(sampling);
    }

    /// <summary>Several layers of the same square size.</summary>
    public static Texture CreateLayers(GL gl, int size, int layers, ReadOnlySpan<byte> pixels)
    {
        var made = new Texture(gl, TextureTarget.Texture2DArray, size, size);
        made.FillLayers(0, size, layers, pixels);
        made.AddMipmaps(pixels, layers);
        made.SetSampling(Sampling.Repeats | Sampling.Mipmaps, hasMipmaps: true);
        return made;
    }

    /// <summary>Depths of a shadow map, compared by the card when <paramref name="compares"/>.</summary>
    public static Texture CreateDepths(GL gl, int size, bool compares)
    {
        var made = new Texture(gl, TextureTarget.Texture2D, size, size);
        made.Fill(InternalFormat.DepthComponent16, PixelFormat.DepthComponent, PixelType.UnsignedShort, null);
        made.SetSampling(compares ? Sampling.None : Sampling.Nearest);
        if (compares)
        {
            made.Set(TextureParameterName.TextureCompareMode, GLEnum.CompareRefToTexture);
            made.Set(TextureParameterName.TextureCompareFunc, GLEnum.Lequal);
        }

        return made;
    }

    void Fill(InternalFormat format, PixelFormat order, PixelType type, void* pixels) =>
        gl.TexImage2D(kind, 0, format, (uint)Width, (uint)Height, 0, order, type, pixels);

    void FillLayers(int level, int size, int layers, ReadOnlySpan<byte> pixels) => gl.TexImage3D(kind, level, InternalFormat.Rgba8,
        (uint)size, (uint)size, (uint)layers, 0, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);

    /// <summary>Computes the mipmaps here: a driver without a graphics card takes many times longer.</summary>
    void AddMipmaps(ReadOnlySpan<byte> pixels, int layers = 0)
    {
        var width = Width;
        var height = Height;
        for (var level = 1; width > 1 && height > 1; level++)
        {
            var rowSize = width * 4;
            var half = new byte[pixels.Length / 4];
            width /= 2;
            height /= 2;
            var target = 0;
            for (var y = 0; y < height * Math.Max(1, layers); y++)
                for (var x = 0; x < width; x++)
                    for (var colour = 0; colour < 4; colour++)
                    {
                        var source = y * 2 * rowSize + x * 8 + colour;   // each pixel is the mean of two by two
                        half[target] = (byte)((pixels[source] + pixels[source + 4] + pixels[source + rowSize] + pixels[source + rowSize + 4] + 2) / 4);
                        target++;
                    }

            if (layers > 0)
                FillLayers(level, width, layers, half);
            else
                gl.TexImage2D<byte>(kind, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, half);

            pixels = half;
        }
    }

    /// <summary>Sets how shaders read the texture. The driver makes mipmaps that are missing.</summary>
    void SetSampling(Sampling sampling, bool hasMipmaps = false)
    {
        var filter = sampling.HasFlag(Sampling.Nearest) ? GLEnum.Nearest : GLEnum.Linear;
        var wrap = sampling.HasFlag(Sampling.Repeats) ? GLEnum.Repeat : GLEnum.ClampToEdge;
        if (sampling.HasFlag(Sampling.Mipmaps) && !hasMipmaps)
            gl.GenerateMipmap(kind);

        Set(TextureParameterName.TextureMinFilter,
            sampling.HasFlag(Sampling.Mipmaps) ? GLEnum.LinearMipmapNearest : filter);
        Set(TextureParameterName.TextureMagFilter, filter);
        Set(TextureParameterName.TextureWrapS, wrap);
        Set(TextureParameterName.TextureWrapT, wrap);
    }

    void Set(TextureParameterName parameter, GLEnum value) => gl.TexParameter(kind, parameter, (int)value);

    /// <summary>Makes the mipmaps anew from the present picture.</summary>
    public void GenerateMipmaps()
    {
        Bind(TextureSlot.Scratch);
        SetSampling(Sampling.Mipmaps);
    }

    /// <summary>
    /// Fixes the mipmap to read: the one that suits <paramref name="pixelRatio"/> pixels of the texture to one of the picture. Without a graphics
    /// card, choosing it for each pixel takes long. Null lets the driver choose again.
    /// </summary>
    public void SelectMipmapForRatio(float? pixelRatio)
    {
        int? level = pixelRatio is { } ratio ? Math.Clamp((int)MathF.Round(MathF.Log2(ratio)), 0, MaxMipmapLevel) : null;
        if (level == selectedMipmap)
            return;

        selectedMipmap = level;
        Bind(TextureSlot.Scratch);
        Set(TextureParameterName.TextureBaseLevel, (GLEnum)(level ?? 0));
        Set(TextureParameterName.TextureMinFilter, level is null ? GLEnum.LinearMipmapNearest : GLEnum.Linear);
    }

    public void Bind(TextureSlot slot)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + (int)slot);
        gl.BindTexture(kind, Id);
    }

    public void Dispose() => gl.DeleteTexture(Id);
}
