namespace Tests;

/// <summary>What a popup tells the player at this moment.</summary>
internal static class Notice
{
    public static string Now => PopupHandler.instance?.currentPopUp is { } popup ? string.Join(" | ", Texts(popup.Tree)) : "";

    public static IEnumerable<string> Texts(SceneObject part) =>
        part is Text { Value.Length: > 0 } text ? [text.Value] : part.Children.Where(child => child.On).SelectMany(Texts);
}
