namespace Game;

/// <summary>A swipe over the screen as the direction of a stroke.</summary>
/// <param name="Sector">1 to 10, counted round the striker.</param>
/// <param name="Angle">In degrees from the right, counter-clockwise, as the usual camera sees it.</param>
public readonly record struct Swipe(int Sector, float Angle)
{
    private const int Sectors = 10;
    private const float SectorWidth = 360f / Sectors;

    /// <param name="isUsualCamera">The other cameras see the pitch turned round.</param>
    public static Swipe Of(Vector2 from, Vector2 to, bool isUsualCamera)
    {
        var way = to - from;
        var angle = (MathF.Atan2(way.Y, way.X) * GroundPlay.RAD2DEG + 360) % 360;
        var step = (int)(angle / SectorWidth);
        var first = isUsualCamera ? 7 : 2;
        return new Swipe((first - step + Sectors) % Sectors + 1, isUsualCamera ? angle : angle + 180);
    }
}
