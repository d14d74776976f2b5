/*
 * Compiles and links a vertex and a fragment shader from the assembly's embedded resources at the
 * first Use, and keeps the program until Dispose. Build also ties samplers to their texture slots
 * and the View block to its binding point, which the program then remembers. Set writes to the
 * program in use, so call Use on the same shader first.
 */
using System.Text.RegularExpressions;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>A program on the graphics card, built from files of the folder Shaders when it is first used.</summary>
sealed partial class Shader(GL gl, string vertexFile, string fragmentFile, params string[] defines) : IDisposable
{
    readonly Dictionary<string, int> uniformLocations = [];
    uint program;

    public void Use()
    {
        if (program == 0)
            Build();

        gl.UseProgram(program);
    }

    void Build()
    {
        program = gl.CreateProgram();
        foreach (var (kind, file) in new[] { (ShaderType.VertexShader, vertexFile), (ShaderType.FragmentShader, fragmentFile) })
        {
            var part = gl.CreateShader(kind);
            // The version has to stand before everything else in the source, so the defines follow
            // it and the file comes last.
            gl.ShaderSource(part, "#version 330 core\n" + string.Concat(defines.Select(v => $"#define {v}\n")) + Read(file));
            gl.CompileShader(part);
            if (gl.GetShader(part, ShaderParameterName.CompileStatus) == 0)
                throw CreateException(file, gl.GetShaderInfoLog(part));

            gl.AttachShader(program, part);
            // This merely marks the part: OpenGL keeps it for as long as it is attached to the
            // program.
            gl.DeleteShader(part);
        }

        gl.LinkProgram(program);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw CreateException($"{vertexFile} with {fragmentFile}", gl.GetProgramInfoLog(program));

        gl.UseProgram(program);
        // The slot Surfaces sets the sampler "surfaces". A sampler that the program lacks has
        // location -1, which OpenGL ignores.
        foreach (var slot in Enum.GetValues<TextureSlot>())
            gl.Uniform1(GetUniformLocation(char.ToLowerInvariant(slot.ToString()[0]) + slot.ToString()[1..]), (int)slot);

        var view = gl.GetUniformBlockIndex(program, "View");
        // The index is uint.MaxValue when the program has no View block.
        if (view != uint.MaxValue)
            gl.UniformBlockBinding(program, view, ViewBlock.BindingPoint);
    }

    DesktopException CreateException(string file, string reason) =>
        new($"The shader {file} ({string.Join(" ", defines)}) can't be built here: {reason.ReplaceLineEndings(" ").Trim()}");

    static string Read(string file)
    {
        using var stream = typeof(Shader).Assembly.GetManifestResourceStream(file)
            ?? throw new DesktopException($"There is no shader {file}.");
        // Included files are read the same way, so includes may nest, but a circle of them would
        // never end.
        return Include().Replace(new StreamReader(stream).ReadToEnd(), match => Read(match.Groups[1].Value));
    }

    [GeneratedRegex("#include \"(.+)\"")]
    private static partial Regex Include();

    int GetUniformLocation(string name)
    {
        // Locations of -1 are kept as well, so a missing name is looked up once.
        if (!uniformLocations.TryGetValue(name, out var location))
        {
            location = gl.GetUniformLocation(program, name);
            uniformLocations[name] = location;
        }

        return location;
    }

    public void Set(string name, float value) => gl.Uniform1(GetUniformLocation(name), value);
    public void Set(string name, Vector2 value) => gl.Uniform2(GetUniformLocation(name), value.X, value.Y);
    public void Set(string name, Vector3 value) => gl.Uniform3(GetUniformLocation(name), value.X, value.Y, value.Z);
    public void Set(string name, Vector4 value) => gl.Uniform4(GetUniformLocation(name), value.X, value.Y, value.Z, value.W);

    /// <summary>
    /// A shader that was never used has program 0, which OpenGL ignores here.
    /// </summary>
    public void Dispose() => gl.DeleteProgram(program);
}
