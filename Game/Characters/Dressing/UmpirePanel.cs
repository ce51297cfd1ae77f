using People;
using People.Paint;

namespace Game;

/// <summary>The umpires of the league. Whenever the same two clubs meet, the same two of them stand.</summary>
public static class UmpirePanel
{
    private const string Grey = "8f8b84", White = "b9b5ad", Dark = "2c241c", Black = "181412";

    private static readonly (Build Build, Face Face)[] panel =
    [
        (Build.Average, new() { Skin = BodyColours.Skin(5), Hair = Colour.Parse(Grey), HairStyle = HairStyle.Cropped, Beard = .45f, Jaw = 1.12f, Cheeks = 1.1f, Age = .8f }),
        (Build.SlowBowler, new() { Skin = BodyColours.Skin(10), Hair = Colour.Parse(Black), HairStyle = HairStyle.Cropped, Head = 3, SecondHead = 5, Beard = .35f, Nose = 1.05f, Age = .6f }),
        (Build.Hitter, new() { Skin = BodyColours.Skin(1), Hair = Colour.Parse(White), HairStyle = HairStyle.Parted, Head = 2, SecondHead = 6, Redness = .7f, Cheeks = 1.1f, Age = 1 }),
        (Build.FastBowler, new() { Skin = BodyColours.Skin(8), Hair = Colour.Parse(Dark), HairStyle = HairStyle.Cropped, Head = 4, SecondHead = 1, Beard = .35f, Nose = 1.1f, Age = .55f }),
        (Build.AllRounder, new() { Skin = BodyColours.Skin(3), Hair = Colour.Parse(Dark), HairStyle = HairStyle.Swept, Head = 6, SecondHead = 2, Jaw = .92f, Age = .45f }),
        (Build.SlowBowler, new() { Skin = BodyColours.Skin(7), Hair = Colour.Parse(Grey), HairStyle = HairStyle.Cropped, Head = 5, SecondHead = 7, Beard = .35f, Jaw = .95f, Age = .9f }),
        (Build.Opener, new() { Skin = BodyColours.Skin(9), Hair = Colour.Parse(Grey), HairStyle = HairStyle.Cropped, Head = 3, SecondHead = 0, Jaw = 1.08f, Lips = .95f, Age = .8f }),
    ];

    /// <summary>The one at the bowler's end and the one beside the pitch.</summary>
    public static (FigureLook Main, FigureLook Side) Of(int club, int opponent)
    {
        var main = club * opponent + club + opponent;
        return (LookOf(main), LookOf(main + 1 + Math.Abs(club - opponent) % (panel.Length - 1)));
    }

    private static FigureLook LookOf(int number)
    {
        var place = number % panel.Length;
        var (build, face) = panel[place];
        return new()
        {
            Role = Role.Umpire,
            Headwear = Headwear.SunHat,
            Kit = ClubKit.Umpire,
            ShirtName = "UMPIRE",
            Build = build,
            Face = face,
            Sunglasses = FieldWear.IsDay && place % 2 == 0 ? Sunglasses.OnEyes : Sunglasses.None, // every other one
        };
    }
}
