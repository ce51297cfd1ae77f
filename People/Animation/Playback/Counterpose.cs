using System.Numerics;
using People.Anatomy;

namespace People.Animation;

/// <summary>
/// What keeps a body from looking like a post. Who stands lets his hips hang from one leg and tilts his shoulders against them, his
/// back is a curve and his neck leans ahead; who walks or runs swings his shoulders against his hips. Hands stay at what they touch.
/// Play counts on him as he is in his clip, and must not see this.
/// </summary>
public sealed class Counterpose(Reach reach)
{
    /// <summary>Metres by which the hips go farther over the leg that carries, ahead of the feet, and down so that it still reaches the ground.</summary>
    private const float Aside = .025f, Ahead = .035f, Down = .012f;

    /// <summary>Degrees by which the hips hang from that leg and turn to it, and by which the shoulders do the opposite.</summary>
    private const float HipsHang = 5, HipsTurn = 7, ShouldersTilt = 9, ShouldersTurn = 5;

    /// <summary>Degrees by which each part of the back leans farther ahead, and its share of what the shoulders do.</summary>
    private static readonly (Bone Bone, float Pitch, float Share)[] back =
        [(Bone.Spine1, -7, .25f), (Bone.Spine2, -6, .65f), (Bone.Chest, 4, 1), (Bone.Neck, 5, .6f), (Bone.Head, -1, .3f)];

    /// <summary>The shares of this that are left to him who crouches or bends, and to him who has hold of somebody.</summary>
    private const float Crouching = .6f, Holding = .2f;

    /// <summary>Metres outside the ankle that carries him to which this brings his head at most, and those by which all of it moves the head.</summary>
    private const float Outside = .05f, HeadsWay = .067f;

    /// <summary>Metres above his neck at which a hand is held up: who signals, appeals or waves stands upright.</summary>
    private const float HeldUp = .15f;

    /// <summary>Who stands goes over to the other leg when the clip clearly does, and takes so many seconds.</summary>
    private const float Clearly = .35f, SecondsToShift = .35f;

    /// <summary>How much farther ahead than in the clip a hand hangs over the leg that carries, and the other one.</summary>
    private const float HandAhead = .04f, OtherHandAhead = -.03f;

    /// <summary>Degrees by which the foot without weight is turned out, at least and at most: each man has his own way.</summary>
    private const float LeastOut = 12, MostOut = 26;

    /// <summary>Metres a second from which steps swing the shoulders, at which a walker's swing freely, and a runner's; and seconds until they do.</summary>
    private const float Standing = .4f, Walking = 1.4f, Running = 5, SecondsToSwing = .3f;

    /// <summary>
    /// Shares of the clip's turn between shoulders and hips by which a walker and a runner add to it, and by which the shoulder that
    /// comes ahead dips; and the share of the hips' tilt by which the shoulders tilt the other way.
    /// </summary>
    private const float WalkersSwing = .35f, RunnersSwing = .9f, Dip = .2f, Against = .7f, MostSwing = 24, MostTilt = 8;

    /// <summary>Degrees by which a runner leans farther, and how much of his trunk's length is its height at least while he runs.</summary>
    private const float Lean = 4, Upright = .72f;

    private float side = 1, weight, free;

    /// <summary>Where his hips face: in a clip that may be anywhere, and play turns him at once.</summary>
    private Quaternion facing;

    /// <summary>He has been put somewhere else, and has not run there.</summary>
    public void Forget() => free = 0;

    /// <param name="holds">He has a hand on somebody, who has no room for more.</param>
    public void Apply(Pose pose, float seconds, WeightOnLegs legs, Manner manner, bool holds)
    {
        side = legs.OnLeft * side < -Clearly ? -side : side;
        var wanted = side * float.Lerp(legs.Ease, legs.Stands, Crouching) * (holds ? Holding : 1) * manner.Slack * (1 - Math.Clamp(HighestHand(pose) / HeldUp, 0, 1));
        weight += (wanted - weight) * (1 - MathF.Exp(-seconds / SecondsToShift));
        free = Math.Clamp(free + (holds || IsBusy(pose) ? -seconds : seconds) / SecondsToSwing, 0, 1);
        var steps = free * Math.Clamp((legs.Pace - Standing) / (Walking - Standing), 0, 1);

        facing = Turn.About(Vector3.UnitY, Heading(pose.TurnOf(Bone.Hips)));
        if (MathF.Abs(weight) < .01f && steps == 0)
        {
            return;
        }
        TurnOut(pose, weight > 0 ? BodySide.Right : BodySide.Left, MathF.Abs(weight) * float.Lerp(LeastOut, MostOut, manner.Phase * .37f % 1));
        var (feet, grip, hands) = (new Feet(pose), new BatGrasp(pose), new Hands(pose));
        if (steps > 0)
        {
            Swing(pose, steps, Math.Clamp((legs.Pace - Walking) / (Running - Walking), 0, 1));
        }
        var tilt = Math.Clamp(weight, -Room(pose, BodySide.Right), Room(pose, BodySide.Left));
        if (MathF.Abs(weight) >= .01f)
        {
            Stand(pose, tilt, legs.Ease, manner);
            feet.Plant(pose);
        }
        hands.Restore(pose, weight, facing, reach);
        grip.Restore(pose);
        grip.Rest(pose);
    }

    /// <summary>He bends or dives, plays a ball with both hands on his bat, or bowls or throws: then each hand has to be where the clip has it.</summary>
    private static bool IsBusy(Pose pose) =>
        Vector3.Transform(Vector3.UnitY, pose.TurnOf(Bone.Chest)).Y < Upright || MathF.Min(pose.Hold.X, pose.Hold.Y) > .5f
        || HighestHand(pose) > 0;

    /// <summary>Metres above his neck.</summary>
    private static float HighestHand(Pose pose) => MathF.Max(pose.PlaceOf(Bone.LeftHand).Y, pose.PlaceOf(Bone.RightHand).Y) - pose.PlaceOf(Bone.Head).Y;

    /// <summary>How much of this he can do on a leg without tipping over: who already leans that way in his clip leans little farther.</summary>
    private float Room(Pose pose, BodySide side)
    {
        var outside = Vector3.Transform(pose.PlaceOf(Bone.Head) - pose.PlaceOf(Bone.LeftFoot.On(side)), Quaternion.Conjugate(facing)).X * side.Sign();
        return Math.Clamp((Outside - outside) / HeadsWay, 0, 1);
    }

    /// <summary>The heel goes in, and the toes stay where they are.</summary>
    private static void TurnOut(Pose pose, BodySide side, float degrees)
    {
        var (foot, toe) = (Bone.LeftFoot.On(side), Bone.LeftToe.On(side));
        var turn = Turn.About(Vector3.UnitY, side.Sign() * degrees);
        var (footTurn, toeTurn) = (turn * pose.TurnOf(foot), turn * pose.TurnOf(toe));
        pose.Bring(foot, pose.PlaceOf(toe) - Vector3.Transform(Skeleton.Standard.Offset(toe), footTurn), foot - 2, foot - 1);
        pose.Put(foot, footTurn);
        pose.Put(toe, toeTurn);
    }

    private void Swing(Pose pose, float share, float runs)
    {
        var twist = Math.Clamp(Heading(Quaternion.Conjugate(pose.TurnOf(Bone.Hips)) * pose.TurnOf(Bone.Chest)), -MostSwing, MostSwing);
        var tilt = Math.Clamp(float.RadiansToDegrees(Vector3.Transform(Vector3.UnitX, pose.TurnOf(Bone.Hips)).Y), -MostTilt, MostTilt);
        var turn = Turn.YawPitchRoll(twist * float.Lerp(WalkersSwing, RunnersSwing, runs) * share, Lean * runs * share, (twist * Dip - tilt * Against) * share);
        Carriage.Bend(pose, AsHeFaces(turn), headShare: -.9f);
    }

    /// <param name="tilt">How far he hangs from a leg: 1 for the left one, -1 for the right one.</param>
    private void Stand(Pose pose, float tilt, float ease, Manner manner)
    {
        // Some stand straighter than others.
        var slack = MathF.Min(MathF.Abs(weight), ease) * (.6f + manner.Phase * .37f % .8f);
        var way = new Vector3(Aside * tilt, -Down * MathF.Abs(tilt), Ahead * slack);
        pose.Put(Bone.Hips, AsHeFaces(Turn.YawPitchRoll(HipsTurn * tilt, 0, HipsHang * tilt)) * pose.TurnOf(Bone.Hips),
            pose.PlaceOf(Bone.Hips) + Vector3.Transform(way, facing));
        foreach (var (bone, pitch, share) in back)
        {
            var turn = Turn.YawPitchRoll(-ShouldersTurn * tilt * share, pitch * slack, -ShouldersTilt * tilt * share);
            pose.Put(bone, AsHeFaces(turn) * pose.TurnOf(bone));
        }
        pose.Follow(Bone.LeftClavicle);
    }

    private Quaternion AsHeFaces(Quaternion turn) => facing * turn * Quaternion.Conjugate(facing);

    private static float Heading(Quaternion turn)
    {
        var ahead = Vector3.Transform(Vector3.UnitZ, turn);
        return float.RadiansToDegrees(MathF.Atan2(ahead.X, ahead.Z));
    }

    /// <summary>Where hands were on the body below and beside them, such as a hip, a pocket or a cap.</summary>
    private readonly struct Hands(Pose pose)
    {
        private readonly Part hips = new(pose, Bone.Hips), chest = new(pose, Bone.Chest);
        private readonly Part left = new(pose, Bone.LeftHand), right = new(pose, Bone.RightHand);

        /// <summary>Hands go along with what they lie on, and not with their shoulder; what reaches for something else stays there.</summary>
        public void Restore(Pose pose, float weight, Quaternion facing, Reach reach)
        {
            foreach (var side in BodySides.Both)
            {
                Restore(pose, side, side == BodySide.Left ? left : right, weight, Vector3.Transform(Vector3.UnitZ, facing), reach.ShareOf(side));
            }
        }

        private void Restore(Pose pose, BodySide side, Part was, float weight, Vector3 ahead, float reaches)
        {
            var onBody = MathF.Abs(weight);
            if (onBody + reaches < .01f)
            {
                return;
            }
            var hand = Bone.LeftHand.On(side);
            var height = (was.Place.Y - hips.Place.Y) / (chest.Place.Y - hips.Place.Y);
            var along = Part.Between(was.With(pose, Bone.Hips, hips), was.With(pose, Bone.Chest, chest), Math.Clamp(height, 0, 1));
            var hangs = (side.Sign() * weight > 0 ? HandAhead : OtherHandAhead) * Math.Clamp(-height * 5, 0, 1) * onBody * (1 - reaches);
            var (place, turn) = Part.Between(Part.Between(new(pose, hand), along, onBody), was, reaches);
            pose.Bring(hand, place + ahead * hangs, Bone.LeftArm.On(side), Bone.LeftForearm.On(side));
            pose.Put(hand, turn);
            pose.Follow(hand + 1, Bone.LeftThumb.On(side));
        }
    }

    private readonly record struct Part(Vector3 Place, Quaternion Turn)
    {
        public Part(Pose pose, Bone bone)
            : this(pose.PlaceOf(bone), pose.TurnOf(bone))
        {
        }

        public static Part Between(Part from, Part to, float share) => new(Vector3.Lerp(from.Place, to.Place, share), Quaternion.Slerp(from.Turn, to.Turn, share));

        /// <summary>Where it is once a part that it lies on has moved.</summary>
        public Part With(Pose pose, Bone carrier, Part carried)
        {
            var turn = pose.TurnOf(carrier) * Quaternion.Conjugate(carried.Turn);
            return new(pose.PlaceOf(carrier) + Vector3.Transform(Place - carried.Place, turn), turn * Turn);
        }
    }
}
