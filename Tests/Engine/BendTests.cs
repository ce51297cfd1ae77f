/*
 * Draws a small figure on two bones and looks at the picture, so these tests need a window. Patch
 * makes the figure's model, and Still hands out Bent, a player whose pose never changes.
 * FigureView takes the pose from Motion and draws the model with it; the first test then measures
 * in pixels where the patch has landed, the second only asks that a picture comes about.
 */
using System.Buffers.Binary;
using System.Numerics;
using SkiaSharp;

namespace Tests;

public sealed class BendTests
{
    [WindowFact]
    public void A_point_between_two_bones_keeps_its_distance_from_the_joint_unless_it_moves_straight()
    {
        App.HideWindow();
        using var host = new Host("", seed: 1, window: true, ("Studio", () => new TestScene()));
        new SceneObject("Camera", Scene.Current.Root) { Position = new Vector3(0, 0, -10) }.Add(new Camera { FieldOfView = 30 });

        Assert.Equal(1, DistanceFromJoint(straight: 0), .05f);
        // Moved straight, the patch lies halfway between its two places, (0, 1) and that turned by
        // 120 degrees, which is cos 60° = .5 from the joint. Otherwise it goes along the arc and
        // stays at 1.
        Assert.Equal(.5f, DistanceFromJoint(straight: 127), .05f);

        float DistanceFromJoint(byte straight)
        {
            var figure = new SceneObject("Figure", Scene.Current.Root);
            var motion = figure.Add(new Motion(new Still()));
            figure.Add(new FigureView(motion) { Model = Patch(straight) });
            motion.Play("bent");
            host.RunSteps(2);

            using var picture = SKBitmap.FromImage(host.TakePicture()!);
            // The next call draws another figure in the same scene, and this one would be counted
            // with it.
            figure.On = false;
            // What is not black belongs to the patch. The query runs anew for Aggregate and for
            // Count, so the picture must live until both are done. If nothing was drawn, Aggregate
            // throws.
            var seen = from x in Enumerable.Range(0, picture.Width)
                       from y in Enumerable.Range(0, picture.Height)
                       where picture.GetPixel(x, y) != SKColors.Black
                       select new Vector2(x, y);
            var middle = seen.Aggregate((a, b) => a + b) / seen.Count() - new Vector2(picture.Width, picture.Height) / 2;
            // From pixels to metres: at a distance of 10, half the picture's height shows 10 * tan
            // 15°, about 2.68, because the camera's field is 30 degrees high.
            return middle.Length() / picture.Height * 2 * 10 * MathF.Tan(float.DegreesToRadians(15));
        }
    }

    /// <summary>As in a match that begins again at once: people are dressed, and watch the ball, before they are first drawn.</summary>
    [WindowFact]
    public void Somebody_may_look_at_something_in_the_first_picture_of_a_scene()
    {
        App.HideWindow();
        using var host = new Host("", seed: 1, window: true, ("Studio", () => new TestScene()));
        new SceneObject("Camera", Scene.Current.Root).Add(new Camera());
        var figure = new SceneObject("Figure", Scene.Current.Root);
        // LookAt is set before any step has run, so the view must cope with it before it has drawn
        // a pose.
        figure.Add(new FigureView(figure.Add(new Motion(new Still()))) { Model = Patch(0), LookAt = new Vector3(0, 1, 9) });
        host.RunSteps(2);

        using var picture = host.TakePicture();
        Assert.NotNull(picture);
    }

    /// <summary>A small square a metre above the joint that shares it equally between two bones, seen from both sides.</summary>
    private static FigureModel Patch(byte straight)
    {
        var vertices = new List<byte>();
        foreach (var (x, y) in new[] { (-.1f, .9f), (.1f, .9f), (.1f, 1.1f), (-.1f, 1.1f) })
        {
            var vertex = new byte[28];
            BinaryPrimitives.WriteSingleLittleEndian(vertex, x);
            BinaryPrimitives.WriteSingleLittleEndian(vertex.AsSpan(4), y);
            vertex[14] = 127;
            vertex[15] = straight;
            vertex[21] = 1;
            // The two shares add up to 255 and are as equal as bytes allow.
            vertex[24] = 128;
            vertex[25] = 127;
            vertices.AddRange(vertex);
        }
        var skin = new Texture(1, 1, new byte[] { 200, 200, 200, 0 });
        // Two bones, as many as Bent has. The last six indices repeat both triangles the other way
        // round, which makes the back visible.
        return new FigureModel([default, default], skin, new FigureShape(vertices.ToArray(), new ushort[] { 0, 1, 2, 0, 2, 3, 0, 2, 1, 0, 3, 2 }));
    }

    private sealed class Still : ClipBook
    {
        /// <summary>
        /// Answers to any state, so Play("bent") finds a clip without a file.
        /// </summary>
        public override ClipFacts For(string state) => new(state, 1);

        public override IClipPlayer NewPlayer() => new Bent();
    }

    /// <summary>Two bones that start at one joint; the second is turned by 120 degrees.</summary>
    private sealed class Bent : IClipPlayer
    {
        public bool Travels { get; set; }

        public int Bones => 2;

        public void Start(ClipFacts clip, float from, float fade, bool mirrored, float? turned)
        {
        }

        public Vector3 Advance(float seconds, float pace) => default;

        public int FindBone(string name) => name == "head" ? 1 : -1;

        /// <summary>
        /// Bone 0 is not turned and bone 1 by 2π/3, whatever was started and however much time has
        /// passed.
        /// </summary>
        public BonePose PoseOf(int bone) => new(default, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, bone * MathF.PI * 2 / 3));
    }
}
