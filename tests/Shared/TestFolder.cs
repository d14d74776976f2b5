namespace Kestrova.Tests;

static class TestFolder
{
    /// <summary>Copies a folder with all that is in it. A former copy is deleted.</summary>
    public static void Copy(string folder, string copy)
    {
        if (Directory.Exists(copy))
            Directory.Delete(copy, recursive: true);

        Directory.CreateDirectory(copy);
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
        {
            var target = Path.Combine(copy, Path.GetRelativePath(folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target);
        }
    }
}
