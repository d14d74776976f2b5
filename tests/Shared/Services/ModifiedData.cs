namespace Kestrova.Tests;

/// <summary>A copy of the shipped data with one file replaced.</summary>
sealed class ModifiedData : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("data");

    public ModifiedData(string file, string text)
    {
        var shipped = Path.Combine(AppContext.BaseDirectory, "data");
        foreach (var source in Directory.EnumerateFiles(shipped, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(Folder, Path.GetRelativePath(shipped, source));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(source, copy);
        }

        File.WriteAllText(Path.Combine(Folder, file), text);
    }

    public string Folder => folder.FullName;

    public void Dispose() => folder.Delete(recursive: true);
}
