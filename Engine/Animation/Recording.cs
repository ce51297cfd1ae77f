using System.Numerics;

namespace Engine;

/// <summary>
/// What objects and figures did for a while, kept so that it can be shown again at any pace. While it plays, figures
/// take their poses from it instead of their clips.
/// </summary>
public sealed class Recording
{
    private const int StepsForAFrame = 2;

    private readonly SceneObject[] things;
    private readonly Actor[] actors;
    private readonly List<Frame> frames = [];
    private int used;
    private int steps;

    public Recording(IEnumerable<SceneObject> things)
    {
        this.things = [.. things];
        actors =
            [.. this.things.Select(thing => thing.Get<Motion>()).OfType<Motion>().Select(motion => new Actor(motion, Array.IndexOf(this.things, motion.Owner)))];
    }

    /// <summary>Game seconds from the first frame to the last.</summary>
    public float Seconds => used == 0 ? 0 : frames[used - 1].Moment - frames[0].Moment;

    /// <summary>When the first frame was kept.</summary>
    public float Began => used == 0 ? Clock.Now : frames[0].Moment;

    public bool Playing { get; private set; }

    /// <summary>Forgets everything.</summary>
    public void Clear() => (used, steps) = (0, 0);

    /// <summary>Keeps how everything stands in this step, if it is one of those that are kept.</summary>
    /// <param name="always">Something turns round here: without this step it would seem to do so earlier.</param>
    public void Add(bool always = false)
    {
        if (Playing || (steps++ % StepsForAFrame != 0 && !always))
        {
            return;
        }
        if (used == frames.Count)
        {
            frames.Add(new Frame(things.Length, actors));
        }
        frames[used++].Take(things, actors);
    }

    /// <summary>Puts everything as it was so many seconds after the first frame.</summary>
    public void Show(float seconds)
    {
        if (used == 0)
        {
            return;
        }
        if (!Playing)
        {
            Playing = true;
            // Who was turning when the picture changed would go on with it here.
            Array.ForEach(things, static thing => thing.StopTweens());
            Array.ForEach(actors, actor => actor.Enter());
        }
        // Seconds are rounded: their sum may lie a little beyond the last frame.
        var moment = Math.Min(frames[0].Moment + Math.Clamp(seconds, 0, Seconds), frames[used - 1].Moment);
        var next = frames.FindIndex(0, used, frame => frame.Moment >= moment);
        var (one, other) = (frames[Math.Max(0, next - 1)], frames[next]);
        var between = other.Moment > one.Moment ? (moment - one.Moment) / (other.Moment - one.Moment) : 1;
        one.Put(other, between, things, actors);
    }

    /// <summary>Hands the figures back to their clips.</summary>
    public void Stop()
    {
        if (Playing)
        {
            Playing = false;
            Array.ForEach(actors, actor => actor.Leave());
        }
    }

    private sealed class Frame(int things, Actor[] actors)
    {
        private readonly (bool On, Vector3 Place, Quaternion Turn)[] stances = new (bool, Vector3, Quaternion)[things];
        private readonly BonePose[][] poses = [.. actors.Select(actor => new BonePose[actor.Pose.Length])];
        private readonly Vector4?[] moods = new Vector4?[actors.Length];

        public float Moment { get; private set; }

        public void Take(SceneObject[] things, Actor[] actors)
        {
            Moment = Clock.Now;
            for (var i = 0; i < things.Length; i++)
            {
                stances[i] = (things[i].On, things[i].Position, things[i].FullTurn);
            }
            for (var i = 0; i < actors.Length; i++)
            {
                moods[i] = actors[i].Read(poses[i]);
            }
        }

        public void Put(Frame next, float between, SceneObject[] things, Actor[] actors)
        {
            for (var i = 0; i < things.Length; i++)
            {
                var (one, other) = (stances[i], next.stances[i]);
                things[i].On = other.On;
                things[i].Position = Vector3.Lerp(one.Place, other.Place, between);
                things[i].FullTurn = Quaternion.Slerp(one.Turn, other.Turn, between);
            }
            for (var i = 0; i < actors.Length; i++)
            {
                actors[i].Mood = next.moods[i];
                // Play may turn him round in one step, and his body by and by: it goes the way that was seen.
                var who = actors[i].Thing;
                var back = Quaternion.Conjugate(things[who].FullTurn);
                var (before, after) = (back * stances[who].Turn, back * next.stances[who].Turn);
                for (var bone = 0; bone < actors[i].Pose.Length; bone++)
                {
                    var (one, other) = (poses[i][bone], next.poses[i][bone]);
                    actors[i].Pose[bone] = new BonePose(
                        Vector3.Lerp(Vector3.Transform(one.Place, before), Vector3.Transform(other.Place, after), between),
                        Quaternion.Slerp(before * one.Turn, after * other.Turn, between));
                }
                actors[i].Moved();
            }
        }
    }

    /// <summary>Stands in for a figure's clip player.</summary>
    /// <param name="thing">The figure's place among the things.</param>
    private sealed class Actor(Motion motion, int thing) : IClipPlayer
    {
        private readonly IClipPlayer usual = motion.Player;

        public int Thing => thing;

        public BonePose[] Pose { get; } = new BonePose[motion.Player.Bones];

        public bool Travels { get; set; }

        public int Bones => Pose.Length;

        public Vector4? Mood { get; set; }

        public void Enter() => motion.Player = this;

        public void Leave() => motion.Player = usual;

        /// <summary>Who asks where a hand or head is now need not wait for the next step.</summary>
        public void Moved() => motion.MoveFollowers();

        public Vector4? Read(BonePose[] pose)
        {
            for (var bone = 0; bone < pose.Length; bone++)
            {
                pose[bone] = usual.PoseOf(bone);
            }
            return usual.Mood;
        }

        public void Start(ClipFacts clip, float from, float fade, bool mirrored, float? turned) { }

        public Vector3 Advance(float seconds, float pace) => default;

        public int FindBone(string name) => usual.FindBone(name);

        public BonePose PoseOf(int bone) => bone < Pose.Length ? Pose[bone] : usual.PoseOf(bone);
    }
}
