namespace Game;

/// <summary>What houses round the grounds are built of.</summary>
internal static class Masonry
{
    public static readonly Vector3 Stone = new(.80f, .74f, .63f), Brick = new(.62f, .38f, .30f), Tiles = new(.58f, .33f, .25f), Slate = new(.36f, .38f, .43f);
}
