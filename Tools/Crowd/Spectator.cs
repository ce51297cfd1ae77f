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
    private const string Scarf = "scarf", Clappers = "overhead", Card = "card", Flag = "flag", Meal = "eats", Phone = "phone";

    private static readonly string[]
        lively =
        [
            "fists", Flag, "applaud", "punch", Clappers, "waves", "shouts", "applaud", Card, "fists", "points", "waves", Scarf, "punch", "salutes", "applaud",
            "shouts",
        ],
        calm = [Meal, "talks", Phone, "worries"];

    private static readonly HairStyle[]
        men = [HairStyle.Parted, HairStyle.Cropped, HairStyle.Curly, HairStyle.Swept, HairStyle.Cropped, HairStyle.Fringe],
        women = [HairStyle.Loose, HairStyle.Ponytail, HairStyle.Loose];

    private static readonly Colour red = Colour.Parse("ff0000"), blue = Colour.Parse("0000ff"), skin = Colour.Parse("c98f6b");

    private static readonly Vector3 wear = Vector3.UnitX, other = Vector3.UnitZ, white = new(.80f, .40f, .80f);

    /// <summary>What is written on a card: it reads the same in a mirror, as half of the spectators are seen.</summary>
    private static readonly string[] word =
    [
        "#...#..##..#...#",
        "#...#.#..#.#...#",
        "#.#.#.#..#.#.#.#",
        "#.#.#.#..#.#.#.#",
        ".#.#...##...#.#.",
    ];

    /// <summary>Some have brought their children.</summary>
    private const float Youngster = .79f;

    /// <summary>How far down a skirt reaches.</summary>
    private const float Hem = .50f;

    private readonly int number, side;
    private readonly string habit;
    private readonly bool isWoman, hasLongHair;
    private readonly Figure figure, cheering;
    private readonly Outfit outfit;
    private readonly Colour hair;
    private readonly Vector3 trousers;

    public Spectator(int number)
    {
        (this.number, side) = (number, number % 2);
        // Neighbours have habits of their own, and all come equally often.
        habit = CrowdPictures.AreCalm(number / 2) ? calm[(number / 2 / CrowdPictures.CalmOnes + side * 2) % calm.Length] : lively[number * 3 % lively.Length];
        // Couples, and friends of either sex.
        isWoman = (number / 2 % 4) switch { 0 => side == 0, 1 => side == 1, var friends => friends == 2 };
        trousers = other * (.45f + .45f * Chance(25));
        hair = Colour.Parse(Chance(5) switch { < .30f => "241810", < .55f => "6e4e36", < .80f => "94704c", _ => "a47e56" });
        var styles = isWoman ? women : men;
        var style = styles[(number / 2 + side) % styles.Length];
        hasLongHair = style == HairStyle.Loose;
        outfit = Chance(23) switch
        {
            < .16f => Outfit.Jacket,
            < .30f => Outfit.Sleeves,
            < .50f => isWoman ? Outfit.Dress : Outfit.Shorts,
            < .74f when isWoman => Outfit.Top,
            _ => Outfit.Shirt
        };
        var look = new FigureLook
        {
            Sex = isWoman ? Sex.Female : Sex.Male,
            Role = Role.Fielder,
            Headwear = Chance(2) switch { < .30f when !isWoman => Headwear.Cap, < .12f => Headwear.SunHat, > .90f => Headwear.SunHat, _ => Headwear.None },
            Kit = new Kit
            {
                Design = outfit != Outfit.Shirt ? KitDesign.Plain : (number % 7) switch { 1 => KitDesign.Yoke, 5 => KitDesign.Band, _ => KitDesign.Plain },
                Shirt = red,
                Trim = outfit != Outfit.Shirt || Chance(3) < .6f ? red : blue,
                Trousers = blue,
                Headwear = Chance(4) < .25f ? red : blue,
                Lettering = red,
            },
            Face = new Face
            {
                Skin = skin,
                Hair = hair,
                HairStyle = style,
                Head = (int)(Chance(7) * 8),
                Age = Chance(8),
                Beard = !isWoman && Chance(9) < .26f ? .5f : 0,
                Expression = Expression.Smiling,
            },
            Build = new Build(1 + .08f * (Chance(10) - .5f), 1.02f + .14f * Chance(11), 1 + .25f * Chance(12), 1.05f),
        };
        (figure, cheering) =
            (Figure.Create(look),
                Figure.Create(look with { Face = look.Face with { Expression = Chance(24) < .6f ? Expression.Roaring : Expression.Shouting } }));
    }

    public void Draw(CrowdCanvas canvas, Dictionary<string, Clip> clips, int pose, bool sitsOnGrass)
    {
        var bent = new Pose();
        clips[sitsOnGrass && pose < 4 ? CrowdPictures.AreCalm(number / 2) ? "leans" : "knees" : habit].Sample(pose, bent);
        // Some friends talk to each other; others look past them, or to what happens elsewhere on the field.
        var talks = pose < 4 && Noise.Random(number / 2, 21, 5) < .25f;
        var degrees = talks ? 44 + 20 * Chance(15) - side * 108 : (Chance(14) < .5f ? 62 : 20) * (Chance(15) * 2 - 1);
        // Nobody sits like his neighbour: they lean on an elbow, towards a friend, or back in their seats.
        var lean = pose < 3 ? 1 : .5f;
        var (turn, size) =
            (Turn.About(Vector3.UnitY, degrees) * Turn.About(Vector3.UnitZ, lean * 16 * (Chance(19) - .5f)) * Turn.About(Vector3.UnitX,
                lean * (22 * Chance(20) - 8)), (isWoman ? .93f : 1) * (.95f + .10f * Chance(16)) * (Chance(18) < .13f ? Youngster : 1));
        var aside = CrowdPictures.Width * .5f + (side * 2 - 1) * .228f + (Chance(17) - .5f) * .05f;
        if (outfit == Outfit.Dress && pose > 2)
        {
            // Cloth also hangs between the legs.
            var hips = bent.PlaceOf(Bone.Hips);
            canvas.Hang(Place(hips + new Vector3(-.19f, 0, -.05f)), Place(hips + new Vector3(.19f, 0, -.05f)), (hips.Y - Hem) * size, static _ => wear * .8f);
        }
        canvas.Draw(pose > 3 ? cheering : figure, bent, Place, Dye);
        if (habit == Scarf && pose > 3)
        {
            // The colour of his shirt and another one, by turns.
            canvas.Hang(Place(bent.PlaceOf(Bone.RightHand)), Place(bent.PlaceOf(Bone.LeftHand)), .15f, along => (int)(along * 7) % 2 == 0 ? wear : other);
        }

        foreach (var (place, metres, colour) in Things(bent, pose, sitsOnGrass))
        {
            canvas.Hold(Place(place), metres, colour);
        }

        Vector3 Place(Vector3 point) => Vector3.Transform(point, turn) * size + new Vector3(aside, .02f, side * .06f);
    }

    /// <summary>
    /// What he has brought: a telephone, a box of chips, a card with some words, a little flag, a cup, a bag on his knees, or two
    /// sticks full of air to clap with.
    /// </summary>
    private IEnumerable<(Vector3 Place, Vector2 Metres, Vector3 Colour)> Things(Pose bent, int pose, bool sitsOnGrass)
    {
        var inHand = bent.PlaceOf(Bone.RightHand) + new Vector3(0, .04f, .06f);
        if (habit == Phone && pose is 0 or 1 or > 3)
        {
            yield return (inHand, new(.08f, .15f), new(.05f));
        }
        else if (habit == Meal && !(sitsOnGrass && pose < 4))
        {
            yield return (bent.PlaceOf(Bone.LeftHand) + new Vector3(-.04f, .05f, .08f), new(.13f, .14f), wear * .9f);
        }
        else if (habit == Card && pose > 3)
        {
            var middle = (bent.PlaceOf(Bone.LeftHand) + bent.PlaceOf(Bone.RightHand)) / 2 + new Vector3(0, .09f, .06f);
            yield return (middle, new(.46f, .25f), white);
            const float stroke = .0245f;
            foreach (var (row, letters) in word.Index())
            {
                foreach (var (column, _) in letters.Index().Where(static each => each.Item == '#'))
                {
                    yield return (middle + new Vector3((column - 7.5f) * stroke, (2 - row) * stroke * 1.4f, .01f),
                        new Vector2(1.1f, 1.5f) * stroke, wear * .25f);
                }
            }
        }
        else if (habit == Flag && pose > 3)
        {
            // The flag blows to one side and to the other.
            var aside = pose % 2 * 2 - 1;
            yield return (inHand + new Vector3(0, .12f, 0), new(.018f, .50f), other * .5f);
            yield return (inHand + new Vector3(aside * .15f, .27f, .01f), new(.30f, .20f), wear);
            yield return (inHand + new Vector3(aside * .15f, .27f, .02f), new(.30f, .07f), white);
        }
        else if (pose == 0 && Chance(21) < .22f)
        {
            yield return (inHand, new(.075f, .12f), Chance(22) < .6f ? new(.62f) : wear);
        }
        else if (pose < 3 && !sitsOnGrass && Chance(21) > .8f)
        {
            yield return (new Vector3(0, .66f, .36f), new(.27f, .20f), Chance(22) < .5f ? other * .5f : wear * .4f);
        }
        else if (pose > 3 && habit == Clappers)
        {
            foreach (var hand in new[] { Bone.LeftHand, Bone.RightHand })
            {
                yield return (bent.PlaceOf(hand) + new Vector3(0, .10f, .08f), new(.055f, .36f), wear * .8f);
            }
        }
    }

    private Vector3 Dye(Vector3 colour, bool isSkin, Vector3 rest)
    {
        var (alongArm, isLeg) =
            (Vector3.Dot(new Vector3(MathF.Abs(rest.X), rest.Y, rest.Z) - figure.Skeleton[Bone.LeftArm], Skeleton.ArmDirection),
                rest.Y < .92f && MathF.Abs(rest.X) < .3f);
        if (hasLongHair && IsUnderHair(rest))
        {
            return Vector3.UnitY * Tone(new Vector3(hair.Red, hair.Green, hair.Blue) / 255);
        }
        if (!isSkin && outfit is Outfit.Top or Outfit.Dress && rest.Y > 1.1f
            && (alongArm > .03f && MathF.Abs(rest.X) > .19f || rest.Z > 0 && rest.Y > 1.39f + 1.3f * MathF.Abs(rest.X)))
        {
            return Vector3.UnitY * .95f;
        }
        if (isSkin && outfit is Outfit.Jacket or Outfit.Sleeves && rest.Y < 1.42f && alongArm is > .05f and < .54f)
        {
            return wear * .92f;
        }
        if (isLeg && outfit is Outfit.Shorts or Outfit.Dress && rest.Y > .10f)
        {
            return rest.Y < Hem ? Vector3.UnitY * .95f : outfit == Outfit.Dress ? wear * .95f : trousers * 1.6f;
        }
        if (!isSkin && outfit == Outfit.Jacket && rest.Z > 0 && rest.Y is > .9f and < 1.5f && OpenAt(rest) is > 0 and var open)
        {
            // Open, over something else.
            return open < .012f ? wear * .45f : other * (.45f + .45f * Chance(28));
        }
        if (isSkin)
        {
            return Vector3.UnitY * Tone(colour);
        }
        // Players' clothes have patterns and folds that are too bold from afar: the shape of the body alone is to show.
        var dye = colour * (1.12f / (MathF.Max(colour.X, MathF.Max(colour.Y, colour.Z)) + .16f));
        return wear * dye.X + Vector3.UnitY * dye.Y + (rest.Y > 1 ? other : trousers) * dye.Z;
    }

    /// <summary>How bright a colour of skin or hair is painted.</summary>
    private static float Tone(Vector3 colour)
    {
        var own = new Vector3(skin.Red, skin.Green, skin.Blue) / 255;
        var bright = colour.LengthSquared() / own.LengthSquared();
        // Brows, eyes and mouths are deeper than a player's, or nothing would be left of them from afar.
        return Math.Clamp(bright * Math.Clamp(.20f + .90f * bright, .45f, 1.15f), .07f, 1.3f);
    }

    /// <summary>Long hair falls over the shoulders from beside the neck, in a lock that gets thinner, and ends where it likes.</summary>
    private bool IsUnderHair(Vector3 rest)
    {
        var down = (1.56f - rest.Y) / (.17f + .12f * Chance(29));
        var middle = .070f + .030f * down + .008f * MathF.Sin(rest.Y * 40);
        return rest.Z > -.05f && down is > 0 and < 1 && MathF.Abs(MathF.Abs(rest.X) - middle) < .050f * MathF.Sqrt(1 - down);
    }

    /// <summary>Metres from the edge of an open jacket, which hangs as it likes.</summary>
    private float OpenAt(Vector3 rest) => .02f + .05f * Chance(26) + .05f * (1.35f - rest.Y) - MathF.Abs(rest.X - .04f * (Chance(27) - .5f));

    /// <summary>What he wears besides a shirt and trousers.</summary>
    private enum Outfit { Shirt, Top, Jacket, Sleeves, Shorts, Dress }

    private float Chance(int seed) => Noise.Random(number, seed, 5);
}
