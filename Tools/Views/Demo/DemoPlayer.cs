using System.Numerics;
using Engine;
using People.Anatomy;
using People.Animation;
using Tools.Clips.Baking;
using Tools.Clips.Text;

namespace Tools.Views.Demo;

/// <summary>Plays clips straight from their texts.</summary>
internal sealed class DemoClips : ClipBook
{
    private static readonly ClipReader reader = new(Path.Combine(AppContext.BaseDirectory, "Content/Clips"));

    // Made on other threads, which would wait for ever inside a static initialiser.
    private static readonly Lazy<Dictionary<string, People.Animation.Clip>> clips = new(() => reader.ClipNames.AsParallel()
        .Select(name => ClipBaker.Bake(reader.Read(name)).Clip).ToDictionary(clip => clip.Name));

    public override Engine.Clip For(string state) => new(state, clips.Value[state].Length, clips.Value[state].Loops);

    public override IClipPlayer NewPlayer() => new DemoPlayer();

    private sealed class DemoPlayer : IClipPlayer
    {
        private static readonly Vector3 toRight = new(-1, 1, 1);
        private readonly ClipPlayer player = new();

        public bool Travels { get => player.Travels; set => player.Travels = value; }

        public void Start(Engine.Clip clip, float from, float fade, bool mirrored)
        {
            player.Mirrored = mirrored;
            player.Fade(clips.Value[clip.Name], fade, from);
        }

        public Vector3 Advance(float seconds, float pace)
        {
            player.Advance(seconds);
            return player.Moved * toRight;
        }

        public int Bones => People.Anatomy.Bones.Count;

        public int FindBone(string name) => Enum.TryParse<Bone>(name, ignoreCase: true, out var bone) ? (int)bone : -1;

        public BonePose PoseOf(int bone)
        {
            var turn = player.Pose.Turns[bone];
            return new BonePose(player.Pose.Places[bone] * toRight, new Quaternion(turn.X, -turn.Y, -turn.Z, turn.W));
        }
    }
}
