using System.Numerics;

namespace Engine;

/// <summary>Lets particles fly from its object, anew each time that it is shown.</summary>
public sealed class Particles(ParticleLook look) : Visual(Last)
{
    /// <summary>Of a sheet that tumbles, the one side as a share of the other.</summary>
    private const float Flatness = .6f;

    /// <summary>Draws of its own: how many sparks fly changes nothing else that is drawn for show.</summary>
    private readonly Draws luck = new(1);

    private readonly Sparks sparks = new();
    private readonly List<Particle> flying = [];
    private Vector3 before;
    private float running;
    private float due;

    protected override void Shown()
    {
        flying.Clear();
        (running, due, before) = (0, look.Burst, Owner.Position);
    }

    protected override void Step()
    {
        var seconds = Clock.Delta;
        for (var i = flying.Count - 1; i >= 0; i--)
        {
            var particle = flying[i];
            particle.Speed *= MathF.Max(0, 1 - look.Drag * seconds);
            particle.Speed.Y -= look.Gravity * seconds;
            particle.Place += particle.Speed * seconds;
            particle.Age += seconds / particle.Life;
            flying[i] = particle;
            if (particle.Age >= 1)
            {
                flying.RemoveAt(i);
            }
        }
        due += look.Loops || running < look.Duration ? look.Rate * seconds : 0;
        due += look.PerMetre * Vector3.Distance(before, Owner.Position);
        running += seconds;
        for (var (all, each) = ((int)due, 0); each < all; each++)
        {
            flying.Add(Release(Vector3.Lerp(before, Owner.Position, look.PerMetre > 0 ? (each + 1f) / all : 1)));
        }
        (due, before) = (due % 1, Owner.Position);
    }

    internal override bool Prepare(Painter painter) => flying.Count > 0;

    internal override void Draw(Painter painter)
    {
        sparks.Clear();
        foreach (var particle in flying)
        {
            var (across, up) = Axes(painter.Lens, particle);
            var half = float.Lerp(look.Size, look.EndSize, particle.Age) / 2;
            var colour = look.ColourAt(particle.Age);
            if (look.Tumbles)
            {
                // A sheet is dark from its edge and flashes where it lies open to the sky.
                var open = MathF.Abs(Vector3.Normalize(Vector3.Cross(across, up)).Y);
                colour = new Vector4(colour.AsVector3() * (.5f + .5f * open * open), colour.W);
                half *= .7f + particle.Turn / MathF.Tau * .8f;
            }
            (across, up) = (across * half, up * half + (look.Stretch > 0 ? particle.Speed * look.Stretch / 2 : default));
            sparks.Add(
                particle.Place - across - up, particle.Place + across - up,
                particle.Place + across + up, particle.Place - across + up, colour, colour, look.Glows);
        }
        sparks.Draw(painter, look.Texture, soft: look.Texture is null);
    }

    internal override void Rehearse(Painter painter) => sparks.Rehearse(painter, look.Texture);

    private (Vector3 Across, Vector3 Up) Axes(in Lens lens, in Particle particle)
    {
        if (look.Stretch > 0 && particle.Speed.LengthSquared() > 1e-4f)
        {
            var along = Vector3.Normalize(particle.Speed);
            var side = Vector3.Cross(along, particle.Place - lens.Eye);
            return (side.LengthSquared() < 1e-6f ? lens.Right : Vector3.Normalize(side), along);
        }
        if (look.Tumbles)
        {
            var (fall, turned) = MathF.SinCos(particle.Turn * 5 + particle.Age * particle.Life * particle.Spin);
            var (east, north) = MathF.SinCos(particle.Turn * 9 + particle.Age * particle.Life);
            return (new Vector3(east, 0, north), new Vector3(north * turned, fall, -east * turned) * Flatness);
        }
        var (right, high) = look.Lies ? (Vector3.UnitX, Vector3.UnitZ) : (lens.Right, Vector3.Cross(lens.Ahead, lens.Right));
        if (look.Spin == 0)
        {
            return (right, high);
        }
        var (sin, cos) = MathF.SinCos(particle.Turn + particle.Age * particle.Life * particle.Spin);
        return (right * cos + high * sin, high * cos - right * sin);
    }

    private Particle Release(Vector3 from)
    {
        // Even over the part of a ball that the spread cuts out.
        var up = luck.Real(MathF.Cos(float.DegreesToRadians(look.Spread)), 1);
        var (sin, cos) = MathF.SinCos(luck.Real(0, MathF.Tau));
        var level = MathF.Sqrt(1 - up * up);
        var way = Vector3.TransformNormal(new Vector3(level * sin, up, level * cos), Owner.Placing);
        return new Particle
        {
            Place = from + way * look.Around,
            Speed = way * look.Speed * luck.Real(.6f, 1),
            Life = look.Life * luck.Real(.6f, 1),
            Turn = look.Spin == 0 ? 0 : luck.Real(0, MathF.Tau),
            Spin = look.Spin == 0 ? 0 : float.DegreesToRadians(luck.Real(-1, 1) * look.Spin),
        };
    }

    private struct Particle
    {
        public Vector3 Place;
        public Vector3 Speed;
        public float Life;
        public float Age;
        public float Turn;
        public float Spin;
    }
}
