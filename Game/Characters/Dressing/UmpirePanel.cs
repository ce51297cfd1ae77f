using People;
using People.Paint;

namespace Game;

/// <summary>
/// The umpires of the league. Whenever the same two clubs meet, the same two of them stand, and nobody takes one for the other:
/// they differ in skin, build and hat.
/// </summary>
public static class UmpirePanel
{
    private const string Grey = "8f8b84", White = "b9b5ad", Dark = "2c241c", Black = "181412", Brown = "4a3626";

    private static readonly (Build Build, Face Face)[]
        fairMen =
        [
            (Build.Average,
                new() { Skin = BodyColours.Skin(2), Hair = Colour.Parse(Grey),
                    HairStyle = HairStyle.Cropped, Beard = .58f, Jaw = 1.12f, Cheeks = 1.1f, Age = .8f }),
            (Build.Hitter,
                new() { Skin = BodyColours.Skin(1), Hair = Colour.Parse(White), HairStyle = HairStyle.Parted,
                    Head = 2, SecondHead = 6, Redness = .7f, Cheeks = 1.1f, Age = 1 }),
            (Build.AllRounder,
                new() { Skin = BodyColours.Skin(3), Hair = Colour.Parse(Dark), HairStyle = HairStyle.Swept, Head = 6, SecondHead = 2, Jaw = .92f, Age = .45f }),
        ],
        darkMen =
        [
            (Build.SlowBowler,
                new() { Skin = BodyColours.Skin(10), Hair = Colour.Parse(Black), HairStyle = HairStyle.Cropped,
                    Head = 3, SecondHead = 5, Beard = .35f, Nose = 1.05f, Age = .6f }),
            (Build.FastBowler,
                new() { Skin = BodyColours.Skin(8), Hair = Colour.Parse(Dark), HairStyle = HairStyle.Cropped,
                    Head = 4, SecondHead = 1, Beard = .78f, Nose = 1.1f, Age = .55f }),
            (Build.Opener,
                new() { Skin = BodyColours.Skin(9), Hair = Colour.Parse(Grey), HairStyle = HairStyle.Cropped,
                    Head = 3, SecondHead = 0, Jaw = 1.08f, Lips = .95f, Age = .8f }),
        ],
        fairWomen =
        [
            (Build.AllRounder,
                new() { Skin = BodyColours.Skin(1), Hair = Colour.Parse(Brown), HairStyle = HairStyle.Ponytail, Head = 2, SecondHead = 6, Age = .5f }),
            (Build.Average, new() { Skin = BodyColours.Skin(3), Hair = Colour.Parse(Grey), HairStyle = HairStyle.Bun, Head = 6, SecondHead = 2, Age = .8f }),
        ],
        darkWomen =
        [
            (Build.SlowBowler,
                new() { Skin = BodyColours.Skin(10), Hair = Colour.Parse(Black), HairStyle = HairStyle.Bun, Head = 3, SecondHead = 5, Age = .6f }),
            (Build.Opener, new() { Skin = BodyColours.Skin(8), Hair = Colour.Parse(Dark), HairStyle = HairStyle.Plait, Head = 4, SecondHead = 1, Age = .45f }),
        ];

    /// <summary>The one at the bowler's end and the one beside the pitch.</summary>
    public static (FigureLook Main, FigureLook Side) Of(int club, int opponent, bool areWomen)
    {
        var (fair, dark) = areWomen ? (fairWomen, darkWomen) : (fairMen, darkMen);
        var number = club * opponent + club + opponent;
        var one = Look(fair[number % fair.Length], Headwear.SunHat, ClubKit.Umpire);
        var other =
            Look(dark[(number / 2 + Math.Abs(club - opponent)) % dark.Length], Headwear.Cap, ClubKit.Umpire with { Headwear = ClubKit.Umpire.Trousers });
        var (main, side) = number % 2 == 0 ? (one, other) : (other, one);
        return (main, side with { Sunglasses = FieldWear.IsDay ? Sunglasses.OnEyes : Sunglasses.None });

        FigureLook Look((Build Build, Face Face) umpire, Headwear headwear, Kit kit) => new()
        {
            Sex = areWomen ? Sex.Female : Sex.Male,
            Role = Role.Umpire,
            Headwear = headwear,
            Kit = kit,
            ShirtName = "UMPIRE",
            Build = areWomen ? umpire.Build.Slighter() : umpire.Build,
            Face = umpire.Face,
        };
    }
}
