/*
 * Flattens the bone matrices of the poses into one texture for shaders, and builds it anew when
 * Bind gets another array than last time.
 */
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>The bones of all poses as a texture: a row for each pose, three pixels for each bone.</summary>
sealed class PoseTexture(GL gl) : IDisposable
{
    static readonly Matrix4x4[][] none = [[Matrix4x4.Identity]];

    Matrix4x4[][]? shown;
    Texture? texture;

    public void Bind(Matrix4x4[][] poses)
    {
        // Max in Fill throws on an empty array, so a single identity bone stands in.
        if (poses.Length == 0)
            poses = none;

        // Compares references: matrices changed inside the same array are not uploaded.
        if (poses != shown)
            Fill(poses);

        texture!.Bind(TextureSlot.Poses);
    }

    void Fill(Matrix4x4[][] poses)
    {
        shown = poses;
        texture?.Dispose();
        var bones = poses.Max(pose => pose.Length);
        var pixels = new Vector4[poses.Length * bones * 3];
        for (var row = 0; row < poses.Length; row++)
            for (var bone = 0; bone < poses[row].Length; bone++)
            {
                var m = poses[row][bone];
                // With 20 bones a row, bone 5 of row 2 starts at (2 * 20 + 5) * 3 = 135. Shorter
                // poses leave zeros at the end of their row.
                var index = (row * bones + bone) * 3;
                pixels[index] = new(m.M11, m.M21, m.M31, m.M41);
                pixels[index + 1] = new(m.M12, m.M22, m.M32, m.M42);
                pixels[index + 2] = new(m.M13, m.M23, m.M33, m.M43);
            }

        texture = new(gl, bones * 3, poses.Length, pixels, Sampling.Nearest);
    }

    public void Dispose() => texture?.Dispose();
}
