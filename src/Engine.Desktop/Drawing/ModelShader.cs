using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>One way to draw models, for meshes with and without bones.</summary>
sealed class ModelShader(GL gl, string vertex, string fragment, params string[] variants) : IDisposable
{
    readonly Shader withoutBones = new(gl, vertex, fragment, variants);
    readonly Shader withBones = new(gl, vertex, fragment, [.. variants, "BONES"]);

    public void Use(bool bones) => (bones ? withBones : withoutBones).Use();

    public void Dispose()
    {
        withoutBones.Dispose();
        withBones.Dispose();
    }
}
