namespace Game;

/// <summary>The faces among which a player with an account chooses his own.</summary>
public static class Avatar
{
    private static readonly (int Mid, bool IsWoman, int Club)[] faces =
    [
        (402, false, 3), (103, false, 0), (604, false, 5), (303, true, 2), (504, true, 4), (802, true, 7),
    ];

    public static int Count => faces.Length;

    public static PlayerFace Of(int face) => new(faces[face].Mid, faces[face].IsWoman, faces[face].Club);

    /// <summary>The present player's; none for a guest.</summary>
    public static PlayerFace? Mine =>
        CONTROLLER.LoginBy == PHPManager.MailAccount && PlainNumber.ReadInt(CONTROLLER.ud_ProfileImgURL) is { } face && face >= 0 && face < Count
            ? Of(face)
            : null;
}
