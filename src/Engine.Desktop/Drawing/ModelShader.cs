using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>One way to draw models, for meshes with and without bones.</summary>
sealed class ModelShader(GL gl, string vertexFile, string fragmentFile, params string[] defines) : IDisposable
{
    readonly Shader withoutBones = new(gl, vertexFile, fragmentFile, defines);
    readonly Shader withBones = new(gl, vertexFile, fragmentFile, [.. defines, "BONES"]);

    public void Use(bool bones) => (bones ? withBones : withoutBones).Use();

    public void Dispose()
    {
        withoutBones.Dispose();
        withBones.Dispose();
    }
}
