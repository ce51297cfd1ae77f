using System.Numerics;
using Game;
using People;
using People.Anatomy;
using People.Animation;
using People.Paint;

namespace Tools.Crowd;

/// <summary>One of a pair of spectators: who he is, what he wears and how he cheers follow from his number.</summary>
internal sealed class Spectator
{
    private const string Scarf = "scarf";

    private static readonly string[] habits = ["fists", "applaud", "overhead", "punch", "shouts", "phone", "waves", "points", "applaud", "head", "salutes", Scarf, "fists"];

    private static readonly HairStyle[]
        men = [HairStyle.Parted, HairStyle.Cropped, HairStyle.Curly, HairStyle.Swept, HairStyle.Cropped, HairStyle.Fringe],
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
        trousers = (number % 5) switch { 0 => all * .08f, 1 => all * .16f, 2 => all * .10f + wear * .08f, 3 => all * .20f + Vector3.UnitY * .10f, _ => all * .28f };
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
                Hair = Colour.Parse(Chance(5) switch { < .45f => "241810", < .7f => "3c281c", < .86f => "6a4c34", _ => "9a8468" }),
                HairStyle = styles[(int)(Chance(6) * styles.Length)],
                Head = (int)(Chance(7) * 8),
                Age = Chance(8),
                Beard = !isWoman && Chance(9) < .3f ? .9f : 0,
                Expression = Expression.Smiling,
            },
            Build = new Build(1 + .08f * (Chance(10) - .5f), 1.02f + .14f * Chance(11), 1 + .25f * Chance(12), 1.05f),
        });
    }

    public void Draw(CrowdCanvas canvas, Dictionary<string, Clip> clips, int pose, bool sitsOnGrass)
    {
        var bent = new Pose();
        var habit = habits[(int)(Chance(13) * habits.Length)];
        clips[sitsOnGrass && pose < 4 ? number % 3 == 0 ? "leans" : "knees" : habit].Sample(pose, bent);
        // Some friends talk to each other; others look past them, or to what happens elsewhere on the field.
        var talks = pose < 4 && Noise.Random(number / 2, 21, 5) < .25f;
        var degrees = talks ? 44 + 20 * Chance(15) - side * 108 : (Chance(14) < .5f ? 62 : 20) * (Chance(15) * 2 - 1);
        // Nobody sits like his neighbour: they lean on an elbow, towards a friend, or back in their seats.
        var lean = pose < 3 ? 1 : .5f;
        var (turn, size) = (Turn.About(Vector3.UnitY, degrees) * Turn.About(Vector3.UnitZ, lean * 16 * (Chance(19) - .5f)) * Turn.About(Vector3.UnitX, lean * (22 * Chance(20) - 8)), (isWoman ? .93f : 1) * (.95f + .10f * Chance(16)) * (Chance(18) < .03f ? Youngster : 1));
        var aside = CrowdPictures.Width * .5f + (side * 2 - 1) * .228f + (Chance(17) - .5f) * .05f;
        canvas.Draw(figure, bent, Place, Dye);
        if (habit == Scarf && pose > 3)
        {
            // His own colour and his neighbour's, by turns.
            canvas.Hang(Place(bent.PlaceOf(Bone.RightHand)), Place(bent.PlaceOf(Bone.LeftHand)), .15f, along => (int)(along * 7) % 2 == 0 ? wear : Vector3.One - Vector3.UnitY - wear);
        }

        foreach (var (place, metres, colour) in Things(bent, habit, pose, sitsOnGrass))
        {
            canvas.Hold(Place(place), metres, colour);
        }

        Vector3 Place(Vector3 point) => Vector3.Transform(point, turn) * size + new Vector3(aside, .02f, side * .06f);
    }

    /// <summary>What he has brought: a telephone, a cup, a bag on his knees, or a card to hold up.</summary>
    private IEnumerable<(Vector3 Place, Vector2 Metres, Vector3 Colour)> Things(Pose bent, string habit, int pose, bool sitsOnGrass)
    {
        var inHand = bent.PlaceOf(Bone.RightHand) + new Vector3(0, .04f, .06f);
        if (habit == "phone" && pose is 0 or > 3)
        {
            yield return (inHand, new(.08f, .15f), new(.05f));
        }
        else if (pose == 0 && Chance(21) < .4f)
        {
            yield return (inHand, new(.075f, .12f), Chance(22) < .6f ? new(.85f) : wear);
        }
        else if (pose < 3 && !sitsOnGrass && Chance(21) > .8f)
        {
            yield return (new Vector3(0, .66f, .36f), new(.27f, .20f), Chance(22) < .5f ? new(.14f) : wear * .4f);
        }
        else if (pose > 3 && habit == "overhead")
        {
            var card = bent.PlaceOf(Bone.LeftHand) + new Vector3(0, .06f, .06f);
            yield return (card, new(.32f, .22f), new(.8f));
            yield return (card + new Vector3(0, 0, .01f), new(.11f, .17f), wear * .7f);
        }
    }

    private Vector3 Dye(Vector3 colour, bool isSkin)
    {
        if (isSkin)
        {
            var light = colour * colour;
            var own = new Vector3(skin.Red, skin.Green, skin.Blue) / 255;
            return Vector3.UnitY * Math.Min(1.3f, Vector3.Dot(light, Vector3.One) / Vector3.Dot(own * own, Vector3.One));
        }
        // Players' clothes have patterns and folds that are too bold from afar: the shape of the body alone is to show.
        var dye = colour * (1.12f / (MathF.Max(colour.X, MathF.Max(colour.Y, colour.Z)) + .16f));
        return wear * dye.X + Vector3.UnitY * dye.Y + trousers * dye.Z;
    }

    private float Chance(int seed) => Noise.Random(number, seed, 5);
}
