namespace Engine;

/// <summary>Another copy of the game has the data folder open.</summary>
public sealed class FolderInUseException(string folder, Exception reason) : Exception($"The game is already open. Its data lie in {folder}", reason)
{
    /// <summary>How Windows, Linux and macOS say that another program holds a file.</summary>
    private static readonly int[] codes = [unchecked((int)0x80070020), 11, 35];

    internal static bool IsMeantBy(IOException problem) => codes.Contains(problem.HResult);
}
