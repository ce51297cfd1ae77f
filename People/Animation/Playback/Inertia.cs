using System.Numerics;
using People.Anatomy;

namespace People.Animation;

/// <summary>
/// No part of a body stops or sets off from one picture to the next: where another clip takes over, each goes on with the
/// speed that it has, and comes round to the clip within a third of a second. Feet stay where they are, and hands on the bat.
/// </summary>
public sealed class Inertia
{
    /// <summary>How fast the body and its parts come back to the clip, in radians a second, without overshoot.</summary>
    private const float ComesBack = 11;

    /// <summary>Radians a second by which muscles change the speed of trunk and arms in a sixtieth of a second, and metres a second for the hips.</summary>
    private const float Trunk = 1.2f, Arms = 7, Hips = .7f;

    /// <summary>Who gets so many metres further, or is looked at again after so many seconds, begins anew.</summary>
    private const float Elsewhere = .8f, Unseen = .1f;

    private const float Sixtieth = 1 / 60f;

    /// <summary>Radians and metres that any part may be away from the clip.</summary>
    private const float Farthest = .9f, FarthestHips = .3f;

    private static readonly Bone[] parts =
    [
        Bone.Hips, Bone.Spine1, Bone.Spine2, Bone.Chest, Bone.Neck, Bone.Head,
        .. BodySides.Both.SelectMany(static side => new[] { Bone.LeftClavicle, Bone.LeftArm, Bone.LeftForearm, Bone.LeftHand }.Select(bone => bone.On(side))),
    ];

    private readonly Quaternion[] turns = new Quaternion[parts.Length];
    private readonly Lag[] lags = new Lag[parts.Length];
    private Vector3 place;
    private Lag way;
    private bool isKnown, changes;

    /// <summary>Another clip takes over: whatever speed he has, he keeps.</summary>
    public void Change() => changes = true;

    public void Forget() => isKnown = false;

    /// <param name="ground">From the figure's own space to the ground.</param>
    /// <param name="isExact">The clip knows what it does, as when a bat meets a ball.</param>
    public void Apply(Pose pose, float seconds, in Matrix4x4 ground, bool isExact = false)
    {
        var facing = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(ground.M31 * MathF.Sign(ground.GetDeterminant()), ground.M33));
        var now = Vector3.Transform(pose.PlaceOf(Bone.Hips), ground);
        if (!isKnown || seconds > Unseen || Vector3.Distance(now, place) > Elsewhere)
        {
            Array.Clear(lags);
            way = default;
            place = now;
            isKnown = true;
            changes = false;
            for (var part = 0; part < parts.Length; part++)
            {
                turns[part] = TurnOf(part);
            }
            return;
        }
        if (seconds > 0)
        {
            var strength = isExact ? float.PositiveInfinity : changes ? 0 : 1;
            way.Advance((now - place) / seconds, strength, Hips, FarthestHips, seconds);
            place = now;
            for (var part = 0; part < parts.Length; part++)
            {
                var turn = TurnOf(part);
                lags[part].Advance(Between(turns[part], turn) / seconds, strength, parts[part] < Bone.LeftClavicle ? Trunk : Arms, Farthest, seconds);
                turns[part] = turn;
            }
            changes = false;
        }
        var (feet, grip) = (new Feet(pose), new BatGrasp(pose));
        _ = Matrix4x4.Invert(ground, out var back);
        for (var part = 1; part < parts.Length; part++)
        {
            pose.LocalTurns[(int)parts[part]] = Turned(lags[part].Way) * turns[part];
        }
        pose.Put(Bone.Hips, Quaternion.Conjugate(facing) * Turned(lags[0].Way) * turns[0], pose.PlaceOf(Bone.Hips) + Vector3.TransformNormal(way.Way, back));
        pose.Follow();
        feet.Plant(pose);
        grip.Restore(pose);

        // The game turns the hips' own space at will; all others turn against their neighbours.
        Quaternion TurnOf(int part) => part == 0 ? facing * pose.TurnOf(Bone.Hips) : pose.LocalTurns[(int)parts[part]];
    }

    /// <summary>The way from one turn to another, as an axis as long as its angle.</summary>
    private static Vector3 Between(Quaternion from, Quaternion to)
    {
        var turn = to * Quaternion.Conjugate(from);
        var axis = new Vector3(turn.X, turn.Y, turn.Z) * (turn.W < 0 ? -1 : 1);
        var sine = axis.Length();
        return sine < 1e-6f ? axis * 2 : axis * (2 * MathF.Atan2(sine, MathF.Abs(turn.W)) / sine);
    }

    private static Quaternion Turned(Vector3 way) =>
        way.Length() is > 1e-6f and var angle ? Quaternion.CreateFromAxisAngle(way / angle, angle) : Quaternion.Identity;

    /// <summary>How far something is behind or ahead of where the clip has it.</summary>
    private struct Lag
    {
        private Vector3 pace, drift;

        public Vector3 Way { get; private set; }

        /// <param name="now">How fast the clip moves it.</param>
        /// <param name="share">How much of his strength he may use.</param>
        /// <param name="strength">By how much its speed may change in a sixtieth of a second.</param>
        public void Advance(Vector3 now, float share, float strength, float farthest, float seconds)
        {
            var change = now - pace;
            pace = now;
            var most = share * strength * seconds / Sixtieth;
            drift -= change.Length() > most ? change * (1 - most / change.Length()) : default;
            drift -= (drift * (2 * ComesBack) + Way * (ComesBack * ComesBack)) * seconds;
            Way += drift * seconds;
            if (Way.Length() > farthest)
            {
                Way *= farthest / Way.Length();
            }
        }
    }
}
