namespace Tools.Saves;

/// <summary>The player's data on the disk, under the hands of a game that runs.</summary>
internal static class DataFolder
{
    /// <summary>A request that was still under way may write its answer meanwhile.</summary>
    public static void Remove(string folder) => SpinWait.SpinUntil(() => IsRemoved(folder), TimeSpan.FromSeconds(2));

    private static bool IsRemoved(string folder)
    {
        try
        {
            Directory.Delete(folder, recursive: true);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    /// <summary>Takes the folder between two writes: while one replaces a file, that file is gone for a moment.</summary>
    /// <returns>The copy: what a kill at this moment leaves.</returns>
    public static string Copy(string from)
    {
        var to = Directory.CreateTempSubdirectory().FullName;
        if (!SpinWait.SpinUntil(() => IsCopied(from, to), TimeSpan.FromSeconds(10)))
        {
            throw new TimeoutException($"{from} never stood still.");
        }
        return to;
    }

    private static bool IsCopied(string from, string to)
    {
        var files = FilesIn(from);
        try
        {
            foreach (var file in files.Where(file => Path.GetExtension(file) is ".json" or ".dat" or ".txt"))
            {
                var place = Path.Combine(to, Path.GetRelativePath(from, file));
                Directory.CreateDirectory(Path.GetDirectoryName(place)!);
                File.Copy(file, place, overwrite: true);
            }
        }
        catch (FileNotFoundException)
        {
            return false;
        }
        return !files.Any(file => file.EndsWith(".new", StringComparison.Ordinal)) && files.SequenceEqual(FilesIn(from));
    }

    private static string[] FilesIn(string folder) => [.. Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)];
}
