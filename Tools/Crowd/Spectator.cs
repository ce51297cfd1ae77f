using System.Numerics;
using Game;
using People;
using People.Animation;
using People.Paint;

namespace Tools.Crowd;

/// <summary>One of a pair of spectators: who he is, what he wears and how he cheers follow from his number.</summary>
internal sealed class Spectator
{
    private static readonly string[] habits = ["fists", "applaud", "overhead", "punch", "shouts", "phone", "waves", "points", "applaud", "head", "salutes"];

    private static readonly HairStyle[]
        men = [HairStyle.Parted, HairStyle.Cropped, HairStyle.Curly, HairStyle.Swept, HairStyle.Bald, HairStyle.Fringe],
        women = [HairStyle.Loose, HairStyle.Ponytail, HairStyle.Loose, HairStyle.Bun, HairStyle.Fringe];

    private static readonly Colour red = Colour.Parse("ff0000"), blue = Colour.Parse("0000ff"), white = Colour.Parse("d8d8d8"), skin = Colour.Parse("c98f6b");

    /// <summary>Some have brought their children.</summary>
    private const float Youngster = .80f;

    private readonly int number, side;
    private readonly bool isWoman;
    private readonly Figure figure;
    private readonly Vector3 wear, trousers;

    public Spectator(int number)
    {
        (this.number, side) = (number, number % 2);
        isWoman = Chance(1) < .42f;
        wear = side == 0 ? Vector3.UnitX : Vector3.UnitZ;
        var all = Vector3.One;
        trousers = (number % 5) switch { 0 => all * .07f, 1 => all * .13f, 2 => wear * .3f + Vector3.UnitY * .12f, 3 => Vector3.UnitY * .42f, _ => all * .22f };
        var styles = isWoman ? women : men;
        figure = Figure.Create(new FigureLook
        {
            Sex = isWoman ? Sex.Female : Sex.Male,
            Role = Role.Fielder,
            Headwear = Chance(2) switch { < .26f => Headwear.Cap, < .42f => Headwear.SunHat, _ => Headwear.None },
            Kit = new Kit
            {
                Design = (number % 7) switch { 1 => KitDesign.Yoke, 3 => KitDesign.Stripes, 5 => KitDesign.Band, _ => KitDesign.Plain },
                Shirt = red,
                Trim = Chance(3) < .6f ? red : white,
                Trousers = blue,
                Headwear = Chance(4) < .5f ? red : white,
                Lettering = red,
            },
            Face = new Face
            {
                Skin = skin,
                Hair = Colour.Parse(Chance(5) switch { < .5f => "241810", < .75f => "4a3020", < .88f => "8f6a40", _ => "6e6a66" }),
                HairStyle = styles[(int)(Chance(6) * styles.Length)],
                Head = (int)(Chance(7) * 8),
                Age = Chance(8),
                Beard = !isWoman && Chance(9) < .3f ? .9f : 0,
                Expression = Expression.Smiling,
            },
            Build = new Build(1 + .08f * (Chance(10) - .5f), 1.02f + .14f * Chance(11), 1.02f + .30f * Chance(12), 1.05f),
        });
    }

    public void Draw(CrowdCanvas canvas, Dictionary<string, Clip> clips, int pose, bool sitsOnGrass)
    {
        var bent = new Pose();
        clips[sitsOnGrass && pose < 3 ? number % 3 == 0 ? "leans" : "knees" : habits[(int)(Chance(13) * habits.Length)]].Sample(pose, bent);
        // A third look aside: to their neighbour, past him, or to what happens elsewhere on the field.
        var degrees = (Chance(14) < .3f ? 46 : 14) * (Chance(15) * 2 - 1);
        // Nobody sits like his neighbour: they lean on an elbow, towards a friend, or back in their seats.
        var lean = pose < 3 ? 1 : .5f;
        var (turn, size) = (Turn.About(Vector3.UnitY, degrees) * Turn.About(Vector3.UnitZ, lean * 16 * (Chance(19) - .5f)) * Turn.About(Vector3.UnitX, lean * (22 * Chance(20) - 8)), (isWoman ? .93f : 1) * (.90f + .17f * Chance(16)) * (Chance(18) < .10f ? Youngster : 1));
        var aside = CrowdPictures.Width * .5f + (side * 2 - 1) * .228f + (Chance(17) - .5f) * .05f;
        canvas.Draw(figure, bent, point => Vector3.Transform(point, turn) * size + new Vector3(aside, .02f, side * .06f), Dye);
    }

    private Vector3 Dye(Vector3 colour, bool isSkin)
    {
        var light = colour * colour;
        if (isSkin)
        {
            var own = new Vector3(skin.Red, skin.Green, skin.Blue) / 255;
            return Vector3.UnitY * Math.Min(1.3f, Vector3.Dot(light, Vector3.One) / Vector3.Dot(own * own, Vector3.One));
        }
        return wear * light.X + Vector3.UnitY * light.Y + trousers * light.Z;
    }

    private float Chance(int seed) => Noise.Random(number, seed, 5);
}
