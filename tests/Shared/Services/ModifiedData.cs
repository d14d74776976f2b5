namespace Kestrova.Tests;

/// <summary>A copy of the shipped data with one file replaced.</summary>
sealed class ModifiedData : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("data");

    public ModifiedData(string file, string text)
    {
        TestFolder.Copy(Path.Combine(AppContext.BaseDirectory, "data"), Folder);
        File.WriteAllText(Path.Combine(Folder, file), text);
    }

    public string Folder => folder.FullName;

    public void Dispose() => folder.Delete(recursive: true);
}
