/*
 * Turns a look and a posture into a folder of number files from which an outside renderer draws
 * the person. Write builds a bald, calm head first and derives the skin, eyes and lashes from it,
 * while hair, beard and brows are grown as separate strands. The head's points stay at rest
 * throughout: PortraitSmile moves places just as they are written, so whatever sits on the face
 * must pass through the same smile or it would come loose. Clothes come from the game's own figure
 * mesh, along with the bones and cloth slopes that pose it.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Engine;
using People;
using People.Clothes;
using People.Faces;
using People.Output;
using People.Paint;
using People.Shapes;

namespace Tools.Photos.Portraits;

/// <summary>Somebody as a renderer outside wants him: skin without hair, eyes, every hair by itself, and his shirt.</summary>
internal static class Sitter
{
    /// <summary>
    /// Pieces along one lid's edge, which make 65 points.
    /// </summary>
    private const int EdgeSteps = 64;

    /// <summary>Hair that ends below it hangs out of a hat.</summary>
    private const float Nape = 1.60f;

    /// <param name="look">Who it is.</param>
    /// <param name="posture">How he stands.</param>
    /// <param name="cup">What he lifts.</param>
    /// <param name="folder">Takes the files.</param>
    public static void Write(FigureLook look, Posture posture, LiftedCup? cup, string folder)
    {
        Directory.CreateDirectory(folder);
        // Hat, hair, beard and mood would change the shape or paint of the head. They are taken
        // off here and come back as strands, clothes and the smile.
        var bald =
            look with
            {
                Headwear = Headwear.None,
                Face = look.Face with { HairStyle = HairStyle.Bald, Beard = 0, HasGoatee = false, Expression = Expression.Calm }
            };
        var field = new HeadField(bald.Face, bald.Sex, new Hair(bald), new Beard(bald.Face, bald.Sex));
        using var fine = FineHead.Create(bald);
        // Seeded by the face, so the same person gets the same manner each time. The draws below
        // are taken in turn for smile, brows, one-sidedness and lean; putting another between them
        // changes the portraits.
        var manner =
            new Chance(
                (ulong)Math.Abs(
                    look.Face.Head * 31 + look.Face.SecondHead * 7 + (int)(1000 * (look.Face.Nose + look.Face.Lips + look.Face.Jaw + look.Face.Age))));
        // Gives a number from -most up to most.
        float Own(float most) => most * (2 * manner.NextSingle() - 1);
        // A focused face has .35 times something between .75 and 1.75, so its smile lies between
        // about .26 and .61.
        var smile = new PortraitSmile(fine, SmileOf(look.Face.Expression) * (1.25f + Own(.5f)), Own(.0024f), Own(.45f));
        NumberFile.Save(folder, "lean", [3], [Own(.06f), Own(.035f), Own(.045f)]);
        var head = HeadWrap.Build(field);
        WriteSkin(look, field, head, smile, fine, folder);
        var strands = new Strands(look, field);
        strands.Grow();
        // A strand goes if some joint of it is under the hat, unless its tip reaches down to the
        // nape or lower. Without a hat none goes.
        strands.Head.RemoveAll(line => line[^1].Y > Nape && Array.Exists(line, joint => IsUnderHat(joint, look.Headwear)));
        Save(folder, "hair", strands.Head, smile);
        Save(folder, "beard", strands.Beard, smile);
        Save(folder, "brows", strands.Brows, smile);
        // No smile is passed, because Lashes has already moved each root with it; a second time
        // would lift them off the lids.
        Save(folder, "lashes", Lashes(fine, head, smile, look.Sex), null);
        WriteEyes(fine, head, smile, folder);
        WriteClothes(look, posture, folder);
        if (cup is not null)
        {
            foreach (var (name, places) in new[] { ("metal", cup.Metal), ("enamel", cup.Enamel), ("enamel_colour", [cup.Colour]) })
            {
                NumberFile.Save(folder, name, [places.Length, 3], [.. places.SelectMany(place => new[] { place.X, place.Y, place.Z })]);
            }
        }
        // The bald head served for shape and eyes, but the hair's colour is read from a head made
        // with the real look.
        using var own = FineHead.Create(look);
        NumberFile.Save(folder, "colours", [3, 3],
            [own.HairColour.X, own.HairColour.Y, own.HairColour.Z, fine.Iris.X, fine.Iris.Y, fine.Iris.Z,
                look.Face.Skin.ToVector().X, look.Face.Skin.ToVector().Y, look.Face.Skin.ToVector().Z]);
    }

    /// <summary>
    /// Paints head and ears into one texture, writes a mask of the eyes' openings in the same
    /// layout, then the grids of points with their places in that texture.
    /// </summary>
    private static void WriteSkin(FigureLook look, HeadField field, PartGrid head, PortraitSmile smile, FineHead fine, string folder)
    {
        Array.Fill(head.Openness, 1);
        using var texture = new FineTexture(1);
        var brush =
            new FaceBrush(
                look.Face with { HairStyle = HairStyle.Bald, Hair = Faint(look.Face), Beard = look.Face.Beard * .45f, Expression = Expression.Calm }, look.Sex,
            new Hair(look with { Headwear = Headwear.None, Face = look.Face with { HairStyle = HairStyle.Bald } }), new Beard(look.Face, look.Sex));
        var (skin, mouth, rosy) = (look.Face.Skin.ToVector(), new Beard(look.Face, look.Sex), look.Sex == Sex.Female ? .30f : .25f);
        using var own = FineHead.Create(look);
        var (hair, roots) = (new Hair(look), new Vector4(own.HairColour, 0));
        texture.Add(head, (in Texel texel, ref float height) =>
        {
            var (painted, place) = (brush.Paint(texel, ref height), Sculpture.PlaceAt(texel.Across, texel.Along));
            // No bright scalp between short hairs.
            var covered = hair.IsTied ? 0 : hair.Cover(place - .012f * Vector3.UnitY, .011f) * Curve.Mix(.8f, .45f, hair.Clipped(place));
            // The fourth number of the paint is no part of the colour and passes through each
            // blend unchanged.
            painted = Vector4.Lerp(painted, roots with { W = painted.W }, covered);
            var lips = rosy * Curve.Ease(1.5f, .9f, mouth.Lips(place));
            // The tint fades out where the paint's green is well below the skin's, so dark paint
            // round the mouth is not turned to lip.
            return Vector4.Lerp(painted, new Vector4(skin * new Vector3(.92f, .74f, .72f), painted.W), lips * Curve.Ease(.30f, .55f, painted.Y / skin.Y));
        });
        var left = FineEar.Left(HeadShape.Of(look.Face, look.Sex));
        // The right ear is the left one mirrored, with a region of its own in the texture.
        PartGrid[] ears = [left, left.Mirrored(HeadLayout.RightEar)];
        foreach (var ear in ears)
        {
            texture.Add(ear, (in Texel texel, ref float height) => FineEar.Paint(look.Face, texel));
        }
        NumberFile.Save(folder, "colour", [texture.Size, texture.Size, 4], texture.Colour);
        // How far above the edge of the eye's opening each texel lies.
        var open = new byte[texture.Size * texture.Size];
        var region = HeadLayout.Face;
        for (var y = 0; y < region.Height; y++)
        {
            for (var x = 0; x < region.Width; x++)
            {
                // Measured at the texel's centre and without the region's border. Clamping lets
                // border texels repeat the value at the edge.
                float across = Math.Clamp((x + .5f - AtlasRegion.Border) / region.InnerWidth, 0, 1),
                    along = Math.Clamp((y + .5f - AtlasRegion.Border) / region.InnerHeight, 0, 1);
                // 128 is the edge itself and a millimetre makes 32 steps: 1 mm inside the opening
                // gives 160. The -4 mm that Inside returns away from the eye gives exactly 0.
                open[(region.Y + y) * texture.Size + region.X + x] =
                    (byte)Math.Clamp(128 + 32_000 * EyeOpening.Inside(fine, field.Place(Sculpture.PlaceAt(across, along), Vector3.Zero)), 0, 255);
            }
        }
        NumberFile.Save(folder, "open", [texture.Size, texture.Size], open);
        // The head must come first, as number 0 is the one grid that moves with the smile.
        var grids = ears.Prepend(head).ToArray();
        for (var number = 0; number < grids.Length; number++)
        {
            var grid = grids[number];
            var points = new List<float>();
            for (var row = 0; row < grid.Rows; row++)
            {
                for (var column = 0; column < grid.Columns; column++)
                {
                    var place = number == 0 ? smile.Move(grid[row, column]) : grid[row, column];
                    // The first and last columns fall on the two ends of the region's inner width,
                    // so a grid needs at least two columns, and likewise two rows.
                    float u = grid.Region.X + AtlasRegion.Border + grid.Region.InnerWidth * column / (grid.Columns - 1f),
                        v = grid.Region.Y + AtlasRegion.Border + grid.Region.InnerHeight * row / (grid.Rows - 1f);
                    points.AddRange([place.X, place.Y, place.Z, u / texture.Size, v / texture.Size]);
                }
            }
            NumberFile.Save(folder, $"skin{number}", [grid.Rows, grid.Columns, 5], [.. points]);
        }
    }

    /// <summary>What is painted of brows and beard only shades the skin between single hairs.</summary>
    private static Colour Faint(Face face) => new((byte)(face.Skin.Red * .72f), (byte)(face.Skin.Green * .66f), (byte)(face.Skin.Blue * .64f));

    /// <summary>The lids' edges, from the skin to the ball behind.</summary>
    private static void WriteEyes(FineHead fine, PartGrid head, PortraitSmile smile, string folder)
    {
        // The order is upper and lower lid of the left eye, then of the right one, which is what
        // the first size of the saved shape counts.
        var rims = new List<float>();
        foreach (var side in new[] { 1f, -1f })
        {
            foreach (var isUpper in new[] { true, false })
            {
                for (var step = 0; step <= EdgeSteps; step++)
                {
                    // Runs from the inner corner at -1 to the outer one at 1; step 16 is -.5. The
                    // edge is looked up on the skin at rest and moved afterwards.
                    var edge = smile.Move(EyeOpening.OnEdge(fine, head, side, isUpper, 2f * step / EdgeSteps - 1));
                    var centre = EyeOpening.Ball(fine, side);
                    // On the line from the ball's centre to the lid, .2 mm beneath the ball's
                    // surface, so that no gap shows between them.
                    var ball = centre + Vector3.Normalize(edge - centre) * (EyeOpening.Radius - .0002f);
                    rims.AddRange([edge.X, edge.Y, edge.Z, ball.X, ball.Y, ball.Z]);
                }
            }
        }
        NumberFile.Save(folder, "rims", [4, EdgeSteps + 1, 2, 3], [.. rims]);
        NumberFile.Save(folder, "eye", [4], [fine.Eye.X, fine.Eye.Y, fine.Eye.Z, EyeOpening.Radius]);
    }

    /// <summary>
    /// Works with a fixed seed, so the lashes of different people differ by their eyes and sex and
    /// not by chance.
    /// </summary>
    private static List<Vector3[]> Lashes(FineHead fine, PartGrid head, PortraitSmile smile, Sex sex)
    {
        var (lashes, chance) = (new List<Vector3[]>(), new Chance(2));
        foreach (var side in new[] { 1f, -1f })
        {
            foreach (var (isUpper, count, length) in new[] { (true, sex == Sex.Female ? 230 : 150, sex == Sex.Female ? .0085f : .0062f), (false, 70, .0032f) })
            {
                for (var number = 0; number < count; number++)
                {
                    // Keeps to -.95 up to .95, clear of the corners where the two lids meet.
                    var a = 1.9f * chance.NextSingle() - .95f;
                    var root = smile.Move(EyeOpening.OnEdge(fine, head, side, isUpper, a));
                    // Lashes grow longer outwards. With a middling draw, a woman's upper lash is
                    // about 3.0 mm near the inner corner and 7.8 mm near the outer one.
                    float up = isUpper ? 1 : -1, own = length * (.6f + .5f * chance.NextSingle()) * (.75f + .35f * a);
                    // Starts forward and slightly against its lid's direction. The growing push
                    // below turns it round: for an upper lash the height goes from -.10 to .32,
                    // .74 and 1.16, which makes the curl.
                    var way = new Vector3(side * (.15f + .55f * a) + .3f * (chance.NextSingle() - .5f), -.10f * up, 1);
                    var line = new Vector3[5];
                    for (var joint = 0; joint < line.Length; joint++)
                    {
                        // Stored before the root moves on, so the first joint sits on the lid and
                        // four equal pieces make up the full length.
                        line[joint] = root;
                        root += Vector3.Normalize(way + Vector3.UnitY * (up * .42f * joint)) * (own / 4);
                    }
                    lashes.Add(line);
                }
            }
        }
        return lashes;
    }

    private static float SmileOf(Expression mood) => mood switch
    {
        Expression.Focused => .35f,
        Expression.Shouting => 1.1f,
        _ => .40f,
    };

    /// <summary>Hats hide what would grow through them.</summary>
    private static bool IsUnderHat(Vector3 place, Headwear hat) => hat != Headwear.None && place.Y > hat switch
    {
        Headwear.Cap => Curve.Mix(1.722f, 1.744f, Curve.Ease(-.06f, .03f, place.Z)),
        Headwear.Helmet => Curve.Mix(1.676f, 1.755f, Curve.Ease(.03f, .07f, place.Z)),
        _ => 1.742f,
    };

    /// <summary>
    /// Takes the mesh only up to where WithoutHead ends, since the head is written as skin. This
    /// relies on the body's vertices and indices standing before the head's.
    /// </summary>
    private static void WriteClothes(FigureLook look, Posture posture, string folder)
    {
        using var figure = Figure.Create(look);
        var mesh = figure.Mesh(DetailLevel.Close);
        var corners = new List<float>();
        foreach (var corner in mesh.Vertices.Span[..mesh.WithoutHead.Vertices])
        {
            var print = corner.Position;
            // These heights get no print in front; above them the hat's print applies, below them
            // the chest's.
            var isOnBrim = print.Y is > 1.65f and < 1.745f;
            var front = print.Y >= 1.745f ? Print.HatOf(look.Headwear) : Print.Chest;
            // Six numbers for each vertex: its place in the clothes' texture from 0 to 1, then its
            // place in the print seen from the front, then from the back. X and Y of a print's
            // vector scale, Z and W shift. A height of -1 marks a vertex that faces away from that
            // print.
            corners.AddRange(
                [corner.Texture.X / 65535f, corner.Texture.Y / 65535f, print.X * front.X + front.Z, print.Z > 0 && !isOnBrim ? print.Y * front.Y + front.W : -1,
                print.X * Print.Back.X + Print.Back.Z, print.Z > 0 ? -1 : print.Y * Print.Back.Y + Print.Back.W]);
        }
        NumberFile.Save(folder, "shirt", [mesh.WithoutHead.Vertices, 6], [.. corners]);
        NumberFile.Save(folder, "shirt_faces", [mesh.WithoutHead.Indices / 3, 3],
            mesh.Indices.Span[..mesh.WithoutHead.Indices].ToArray().Select(static corner => (float)corner).ToArray());
        NumberFile.Save(folder, "shirt_colour", [Atlas.SizeOf(0), Atlas.SizeOf(0), 4], figure.Atlas.Level(0).ToArray());
        NumberFile.Save(folder, "print", [Print.Size, Print.Size, 4], Print.Of(look));
        var (sponsor, badge, name) = (Print.SponsorInkOf(look.Kit), Print.BadgeOf(look.Kit), Print.InkOf(look.Kit));
        NumberFile.Save(folder, "inks", [3, 3], [sponsor.X, sponsor.Y, sponsor.Z, badge.X, badge.Y, badge.Z, name.X, name.Y, name.Z]);
        // The same vertices in the same order as in "shirt", so row n of both files is one vertex.
        WritePosture(look, posture, MemoryMarshal.AsBytes(mesh.Vertices.Span[..mesh.WithoutHead.Vertices]).ToArray(), folder);
    }

    private static void WritePosture(FigureLook look, Posture posture, byte[] corners, string folder)
    {
        // Each row is one raw FigureVertex. Whoever reads it depends on that struct's layout, so a
        // changed field there needs a changed reader.
        NumberFile.Save(folder, "body", [corners.Length / Marshal.SizeOf<FigureVertex>(), Marshal.SizeOf<FigureVertex>()], corners);
        NumberFile.Save(folder, "bones", [posture.Bones.Count / 2, 2, 4], [.. posture.Bones.SelectMany(row => new[] { row.X, row.Y, row.Z, row.W })]);
        NumberFile.Save(folder, "shifts", [RaisedCloth.Points, 2 * RaisedCloth.Points, 4], RaisedCloth.Shifts());
        NumberFile.Save(folder, "pull", [4], [posture.Pull.X, posture.Pull.Y, posture.Pull.Z, look.Role is Role.Batsman or Role.Keeper ? 0 : 1]);
        // Slopes round the limb and up it, as all wear them in play.
        var hung = Drape.Slopes(Drape.IsMirrored(look));
        var raised = RaisedCloth.Slopes();
        // A byte of 128 is level, as 128 / 255 is about .502. The hanging cloth has two pairs of
        // slopes for each texel, weighted by the two parts of Hang. On shirt and sleeves the
        // raised cloth takes over by half the sum of the pulls; elsewhere its share is 0.
        float Slope(int texel, int way) => Curve.Mix(
            posture.Hang.X * (hung[texel * 4 + way] / 255f - .502f) + posture.Hang.Y * (hung[texel * 4 + 2 + way] / 255f - .502f),
            2 * (raised[texel * 4 + way] / 255f - .502f),
            Covers(AtlasLayout.Shirt, texel) || Covers(AtlasLayout.Sleeve, texel) ? .5f * (posture.Pull.X + posture.Pull.Y) : 0);
        // Two slopes for each texel in turn: number 5 is texel 2, way 1.
        NumberFile.Save(folder, "slopes", [Drape.Size, Drape.Size, 2], [.. Enumerable.Range(0, hung.Length / 2).Select(each => Slope(each / 2, each % 2))]);
    }

    /// <summary>
    /// Regions are measured on an atlas twice as fine as the drape's map. Texel Drape.Size + 3 is
    /// column 3 of row 1, so it is compared as (6, 2).
    /// </summary>
    private static bool Covers(AtlasRegion region, int texel)
    {
        var (x, y) = (2 * (texel % Drape.Size) - region.X, 2 * (texel / Drape.Size) - region.Y);
        return x >= 0 && x < region.Width && y >= 0 && y < region.Height;
    }

    /// <summary>
    /// The file is one even block, so shorter lines are resampled to as many joints as the longest
    /// has. Each line needs at least two joints.
    /// </summary>
    private static void Save(string folder, string name, List<Vector3[]> lines, PortraitSmile? smile)
    {
        // Without lines the file is still written, with the shape 0, 2, 3.
        var joints = lines.Count == 0 ? 2 : lines[0].Length;
        foreach (var group in lines.GroupBy(line => line.Length))
        {
            joints = Math.Max(joints, group.Key);
        }
        var places = new List<float>();
        foreach (var line in lines)
        {
            // The whole line moves as its root does, so a smile carries a hair along without
            // bending it.
            var shift = smile is null ? Vector3.Zero : smile.Move(line[0]) - line[0];
            for (var joint = 0; joint < joints; joint++)
            {
                // With three joints spread over five, joint 3 falls at 1.5, halfway between the
                // second and the third.
                var share = joint / (joints - 1f) * (line.Length - 1);
                // Held one short of the end, so the last joint still has a neighbour and comes out
                // as exactly the line's tip.
                var first = Math.Min((int)share, line.Length - 2);
                var place = Vector3.Lerp(line[first], line[first + 1], share - first) + shift;
                places.AddRange([place.X, place.Y, place.Z]);
            }
        }
        NumberFile.Save(folder, name, [lines.Count, joints, 3], [.. places]);
    }

}
