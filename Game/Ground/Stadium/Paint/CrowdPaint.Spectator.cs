/*
 * Draws one spectator of a pair into a cell of the crowd's picture, with simple strokes and shaded
 * shapes. The constructor derives a number for the person and from it build, place and direction
 * of view; Draw then paints from back to front, so that later parts cover earlier ones. Pose 0 to
 * 2 sits, 3 stands at ease and from 4 on the person cheers. Looks hang on the person's number
 * alone and movement on the pose as well, so the same person can be drawn again in another pose.
 * Lengths are fractions of a unit and y grows downwards.
 */
using SkiaSharp;

namespace Game;

public static partial class CrowdPaint
{
    /// <summary>One of a pair, drawn from the legs up.</summary>
    private sealed class Spectator
    {
        private readonly SKCanvas canvas;
        private readonly int person, pose;
        /// <summary>
        /// The two of a pair have the same two colours of clothes, exchanged: what one wears is the
        /// other's second colour.
        /// </summary>
        private readonly Vector3 wear, other;

        /// <summary>The middle of the head; -1 looks to the left, 1 to the right.</summary>
        private readonly float x, top, size, turn;
        private readonly bool isTalking;

        /// <summary>
        /// The order of the assignments matters: Chance and Phase read person and pose, and x and
        /// top build on turn and size.
        /// </summary>
        public Spectator(SKCanvas canvas, int strip, int column, int side, int pose)
        {
            (this.canvas, this.pose) = (canvas, pose);
            // Traits are remainders of this number by different divisors, so they mix. Person 21,
            // for example, is side 1 of the cell numbered 10: 21 % 8 = 5 gives long hair and a
            // cap, 21 % 6 = 3 a scarf, 21 % 4 = 1 bare shins.
            person = (strip * Cells + column) * 2 + side;
            (wear, other) = (clothes[side], clothes[1 - side]);
            // One pair in eight talks, one looks aside together and of one only a half does: 5 in 16.
            turn = column switch { 1 => 1 - side * 2, 4 => strip % 2 * 2 - 1, 6 when side == strip % 2 => side * 2 - 1, _ => 0 };
            // In column 1 side 0 looks right and side 1 left, so they face each other; columns 4
            // and 6 turn heads too, but must not get the gestures of a talk.
            isTalking = column == 1;
            size = .93f + .16f * Chance(1);
            var sway = pose < 4 ? (Chance(3) - .5f) * .03f * pose : MathF.Sin(Phase) * .035f;
            // The two stand around .275 and .785. Talkers move .035 towards each other, since turn
            // points at the partner there.
            x = .275f + side * .51f + (Chance(4) - .5f) * .07f + sway + (column == 1 ? turn * .035f : 0);
            // Smaller is higher. The term with size gives back Chance(1), so the tallest gain .12:
            // with Chance(2) at 0 they sit at .66 - .12 = .54 and stand at ease at .28, the .26
            // being what rising adds. From pose 4 on the cosine makes the body bob.
            top = .66f - .20f * (size - .93f) / .16f * .6f + .05f * Chance(2) - .03f * (pose > 3 ? MathF.Cos(Phase) : 0) - (pose < 3 ? 0 : .26f);
        }

        /// <summary>
        /// Each pose from 4 on is a quarter turn further, so 4 to 7 make one full round of the
        /// cheer. The person's own offset of up to two radians keeps neighbours out of step.
        /// </summary>
        private float Phase => (pose - 4) * MathF.PI / 2 + Chance(5) * 2;

        /// <summary>
        /// The pose is left out on purpose of the arguments: a person keeps size, hair and trousers
        /// in all poses. A new trait wants a seed of its own, or it goes along with an old one.
        /// </summary>
        private float Chance(int seed) => Noise.Random(person, seed, 5);

        private bool HasLongHair => person % 8 is 2 or 7 or 5;

        /// <summary>
        /// A factor on the colour of the skin, not a colour: one in five is fair with .60, the
        /// others lie between .09 and .25.
        /// </summary>
        private float HairTone => person % 5 == 0 ? .60f : .09f + .16f * Chance(7);

        /// <summary>Half the width of the shoulders.</summary>
        private float Shoulder => (HasLongHair ? .168f : .192f) * size * (1 - .30f * MathF.Abs(turn));

        public void Draw()
        {
            Legs();
            if (HasLongHair)
            {
                // Long hair falls behind the shoulders.
                Shape(skin * HairTone, .7f, path => path.AddRoundRect(
                    new SKRect(x - .082f * size - turn * .03f, top - .07f, x + .082f * size - turn * .03f, top + .19f), .06f, .06f));
            }
            // In profile the far arm has to come before the shirt, which then covers most of it;
            // the near arm follows after the shirt.
            if (turn != 0)
            {
                Arm(-(int)turn);
            }
            var (half, waist) = (Shoulder, Shoulder * (HasLongHair ? .70f : .80f));
            // The outline runs down the left side and up the right with mirrored numbers, so a
            // change on one side needs its twin. The hem at top + .68 lies below the hip at top +
            // .62 and hides where the legs begin.
            Shape(wear, 1, path =>
            {
                // From the neck the shoulders slope down and round off into the arms.
                path.MoveTo(x - .038f, top + .105f);
                path.CubicTo(x - .055f, top + .165f, x - half * .72f, top + .165f, x - half * .93f, top + .235f);
                path.CubicTo(x - half * 1.05f, top + .30f, x - half * .9f, top + .38f, x - waist, top + .48f);
                path.CubicTo(x - waist * .96f, top + .56f, x - half * .86f, top + .62f, x - half * .84f, top + .68f);
                path.LineTo(x + half * .84f, top + .68f);
                path.CubicTo(x + half * .86f, top + .62f, x + waist * .96f, top + .56f, x + waist, top + .48f);
                path.CubicTo(x + half * .9f, top + .38f, x + half * 1.05f, top + .30f, x + half * .93f, top + .235f);
                path.CubicTo(x + half * .72f, top + .165f, x + .055f, top + .165f, x + .038f, top + .105f);
                path.Close();
            });
            Details(half);
            // Arms come after the shirt, so that hands can lie on it. The empty left hand of a
            // turned person goes nowhere, as only those who look ahead reach Hold.
            var (left, right) = turn == 0 ? (Arm(-1), Arm(1)) : (default, Arm((int)turn));
            Head();
            if (pose >= 4 && turn == 0)
            {
                Hold(left, right);
            }
        }

        private void Legs()
        {
            var (cloth, hip) = (person % 3 == 0 ? (wear + other + skin) * .30f : (wear + other) * .17f + skin * .07f, top + .62f);
            // The right leg comes first and the left one, which gets more light, over it. Shins
            // precede thighs, so the knees end up in front.
            if (pose < 3)
            {
                // Sitting: knees ahead, lit from above, shins below them.
                foreach (var side in new[] { 1, -1 })
                {
                    var knee = new SKPoint(x + side * (.115f + .05f * Chance(12)) + turn * .12f, hip + .015f);
                    Line(cloth * .62f, .098f, knee, new SKPoint(knee.X + side * .012f, knee.Y + .34f));
                    Line(cloth * 1.3f, .125f, new SKPoint(x + side * .07f, hip - .02f), knee);
                }
                return;
            }
            foreach (var side in new[] { 1, -1 })
            {
                // Feet are tied to the bottom of the cell and not to the hip: when a cheering body
                // bobs, the shins stretch and the shoes stay on the ground.
                var (knee, foot) = (new SKPoint(x + side * .072f, hip + .42f), new SKPoint(x + side * (.075f + .05f * Chance(12)), Height - .05f));
                var light = side < 0 ? 1 : .68f;
                Line(cloth * light, .135f, new SKPoint(x + side * .06f, hip), knee);
                Line((person % 4 == 1 ? skin * .8f : cloth) * light, .095f, knee, foot);
                Line((wear + other + skin) * (person % 2 == 0 ? .55f : .12f), .075f, foot, new SKPoint(foot.X + side * .02f, Height - .03f));
            }
        }

        private void Head()
        {
            var (wide, high, look) = (.069f * size, .094f * size, person % 8);
            // The neck is much darker than the face and drawn before it, so it reads as the shadow
            // below the chin.
            Line(skin * .42f, .066f, new SKPoint(x, top + .06f), new SKPoint(x, top + .125f));
            var (face, hair) = (x + turn * .008f, skin * HairTone);
            Shape(skin, 1, path => path.AddOval(new SKRect(face - wide, top - high, face + wide, top + high)));
            // SrcATop keeps the alpha of what is there: eyes and mouth darken the face but can't
            // spill onto the transparent ground.
            using var dark = new SKPaint { IsAntialias = true, Color = new SKColor(0, 0, 0, 105), BlendMode = SKBlendMode.SrcATop };
            if (turn != 0)
            {
                // In profile: a nose, one eye, and hair over all that lies behind the ear.
                Line(skin * .95f, .026f, new SKPoint(face + turn * wide * .85f, top), new SKPoint(face + turn * (wide + .012f), top + .018f));
                canvas.DrawOval(face + turn * wide * .56f, top - .012f, .011f, .011f, dark);
                canvas.DrawOval(face + turn * wide * .72f, top + .05f, .015f, .007f, dark);
                // The oval reaches from 1.20 behind the middle to .36 before it, in half widths of
                // the face. At size 1 that ends at .025, just short of the eye, which begins at
                // .028.
                Shape(hair, 1, path => path.AddOval(new SKRect(face - turn * wide * .42f - wide * .78f, top - high * 1.10f, face - turn * wide * .42f + wide * .78f, top + high * .55f)));
            }
            else
            {
                if (person % 6 == 1)
                {
                    // A dark bar takes the place of both eyes. The stronger alpha stays set, so
                    // the mouth below is darker too.
                    dark.Color = new SKColor(0, 0, 0, 215);
                    canvas.DrawRoundRect(x - wide * .85f, top - .026f, wide * 1.7f, .030f, .012f, .012f, dark);
                }
                else
                {
                    canvas.DrawOval(x - .027f, top - .008f, .013f, .009f, dark);
                    canvas.DrawOval(x + .027f, top - .008f, .013f, .009f, dark);
                }
                canvas.DrawOval(x, top + .048f, .019f, pose >= 4 ? .018f : .005f, dark);
                if (person % 7 == 3)
                {
                    // A beard.
                    canvas.Save();
                    // The oval is as large as the head; the clip leaves only the part below the
                    // eyes. A clip can only shrink, hence Save and Restore around it.
                    canvas.ClipRect(new SKRect(x - .3f, top + .03f, x + .3f, top + .3f));
                    Shape(hair, 1.2f, path => path.AddOval(new SKRect(x - wide, top - high, x + wide, top + high * 1.06f)));
                    canvas.Restore();
                }
            }

            var hasCap = look is 0 or 5;
            canvas.Save();
            // Hair, cap and hat are all the same oval, somewhat larger than the head, cut off
            // above the eyes. Long hair comes down .01 further.
            canvas.ClipRect(new SKRect(x - .3f, 0, x + .3f, top - (HasLongHair ? .032f : .042f)));
            Shape(hasCap ? person % 3 == 0 ? wear : (wear + other + skin) * .62f : look == 3 ? (wear + other + skin) * .74f : hair, 1,
                path => path.AddOval(new SKRect(face - wide * 1.10f, top - high * 1.17f, face + wide * 1.10f, top + high)));
            canvas.Restore();
            if (hasCap)
            {
                // From the front the peak is a short bar over the forehead; in profile it starts
                // at the middle and juts out to 1.9 half widths on the side of the face.
                var (from, to) = turn == 0 ? (face - wide * .8f, face + wide * .8f) : (face, face + turn * wide * 1.9f);
                Line((wear + other + skin) * .30f, .018f, new SKPoint(from, top - .040f), new SKPoint(to, top - .036f));
            }
            else if (look == 3)
            {
                Line((wear + other + skin) * .62f, .024f, new SKPoint(face - wide * 1.7f, top - .044f), new SKPoint(face + wide * 1.7f, top - .044f));
            }
        }

        /// <summary>Gives where the hand is.</summary>
        private SKPoint Arm(int side)
        {
            // Seen from the side both shoulders move close to the middle of the body, on top of
            // the narrowing that Shoulder does itself.
            var near = turn == 0 ? 1 : .35f;
            var shoulder = new SKPoint(x + side * Shoulder * .84f * near, top + .235f);
            SKPoint elbow, hand;
            var kind = person % 5;
            if (pose >= 4)
            {
                // Both arms high, one fist, or clapping over the head; a few only clap before the chest.
                var pump = MathF.Cos(Phase + side * .6f) * .06f;
                (elbow, hand) = turn != 0 && !isTalking
                    ? (new(shoulder.X + turn * .07f, shoulder.Y + .16f), new(shoulder.X + turn * (.19f + pump * .4f), shoulder.Y + .03f + pump))
                    : turn != 0
                    ? (new(shoulder.X + turn * .12f, shoulder.Y + .03f + pump), new(shoulder.X + turn * .23f, shoulder.Y - .08f + pump))
                    : kind switch
                    {
                        1 when side < 0 => (new SKPoint(shoulder.X - .05f, shoulder.Y + .19f), new SKPoint(shoulder.X + .05f, shoulder.Y + .33f)),
                        2 => (new(shoulder.X + side * .05f, shoulder.Y - .18f), new(x + side * (.03f + .05f * MathF.Abs(MathF.Sin(Phase))), top - .25f)),
                        3 or 4 when person % 3 != 1 => (new(shoulder.X + side * .035f, shoulder.Y + .18f), new(x + side * (.02f + .07f * MathF.Abs(MathF.Sin(Phase))), top + .27f)),
                        _ => (new(shoulder.X + side * .075f, shoulder.Y - .14f + pump), new(shoulder.X + side * (.045f + pump), shoulder.Y - .38f + pump)),
                    };
            }
            else if (pose == 3)
            {
                // Standing at ease: arms hang, are folded or in the pockets.
                (elbow, hand) = kind switch
                {
                    0 => (new SKPoint(shoulder.X + side * .035f, shoulder.Y + .22f), new SKPoint(x - side * .05f, shoulder.Y + .20f)),
                    1 or 2 => (new(shoulder.X + side * .07f, shoulder.Y + .22f), new(shoulder.X - side * .01f, shoulder.Y + .40f)),
                    _ => (new(shoulder.X + side * .025f, shoulder.Y + .24f), new SKPoint(shoulder.X + side * .03f + turn * .04f, shoulder.Y + .47f)),
                };
            }
            else if (turn != 0)
            {
                // Those who talk move a hand.
                (elbow, hand) = (new(shoulder.X + turn * .03f, shoulder.Y + .21f), new SKPoint(shoulder.X + turn * .17f, shoulder.Y + (pose == 0 ? .30f : .30f - .07f * pose)));
            }
            else
            {
                // For those who clap while sitting: in pose 1 the hands are .03 from each other,
                // in pose 2 .18. In pose 0, and for kinds 0 and 3, they rest in the lap.
                var apart = pose == 2 ? .09f : .015f;
                (elbow, hand) = pose == 0 || kind is 3 or 0
                    ? (new SKPoint(shoulder.X + side * .03f, shoulder.Y + .23f), new SKPoint(x + side * (.03f + .05f * Chance(9)), shoulder.Y + .37f))
                    : (new SKPoint(shoulder.X + side * .045f, shoulder.Y + .19f), new SKPoint(x + side * apart, shoulder.Y + .13f));
            }
            var light = side < 0 ? 1 : .66f;
            // A wider, faint black line first: it leaves a rim of .01 on both sides of the sleeve,
            // which sets the arm off from the shirt. Where nothing is painted yet, it leaves no
            // trace.
            Line(Vector3.Zero, .098f, shoulder, elbow, 50);
            Line(wear * light, .078f, shoulder, elbow);
            Line(Vector3.Zero, .074f, elbow, hand, 50);
            Line((person % 3 == 0 ? wear : skin) * light, .052f, elbow, hand);
            Line(skin * (side < 0 ? 1.0f : .72f), .056f, hand, new SKPoint(hand.X, hand.Y - .012f));
            return hand;
        }

        /// <summary>Some hold a scarf between their hands or a card.</summary>
        private void Hold(SKPoint left, SKPoint right)
        {
            // Only arms raised high can hold something. Kind 1 lifts one fist and kind 2 claps
            // overhead; who claps before the chest has hands at top + .27 and drops out by the
            // last test. Raised hands are around top - .145.
            if (person % 5 is 1 or 2 || MathF.Abs(left.Y - right.Y) > .2f || left.Y > top)
            {
                return;
            }
            if (person % 8 is 1 or 6)
            {
                for (var part = 0; part < 6; part++)
                {
                    var (from, to) = (part / 6f, (part + 1) / 6f);
                    // Blunt ends keep a stripe from running into the next one. The scarf reaches
                    // .03 past each hand and sags by .05 in its middle.
                    Line(part % 2 == 0 ? wear : (wear + other + skin) * .75f, .075f, Between(from), Between(to), butt: true);
                }

                SKPoint Between(float share) => new(
                    float.Lerp(left.X - .03f, right.X + .03f, share), float.Lerp(left.Y, right.Y, share) + .05f * MathF.Sin(share * MathF.PI));
            }
            else if (person % 16 == 4)
            {
                // The card follows the left hand only. With that hand at top - .145 it spans top -
                // .195 to top - .005 and hides the upper half of the head, which is drawn before
                // it.
                var card = new SKRect(x - .17f, left.Y - .05f, x + .17f, left.Y + .14f);
                Shape(new Vector3(.8f), .9f, path => path.AddRect(card));
                Line(wear * .5f, .03f, new SKPoint(x - .09f, card.MidY), new SKPoint(x + .09f, card.MidY));
            }
        }

        /// <summary>Folds, and what some wear over or on their shirts.</summary>
        private void Details(float half)
        {
            using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = .020f, BlendMode = SKBlendMode.SrcATop, Color = new SKColor(0, 0, 0, 50) };
            var lean = (Chance(8) - .5f) * .16f;
            canvas.DrawLine(x - half * .3f, top + .32f, x - half * .1f + lean, top + .62f, paint);
            canvas.DrawLine(x + half * .4f, top + .26f, x + half * .25f + lean, top + .58f, paint);
            var pale = (wear + other + skin) * .78f;
            // Remainders 1 and 4 wear a plain shirt. So do 0 and 2 when turned, because their
            // details sit on the middle line of a chest seen from the front.
            switch (person % 6)
            {
                case 0 when turn == 0:
                    // An open jacket over a pale shirt.
                    Line(pale, .062f, new SKPoint(x, top + .18f), new SKPoint(x, top + .66f), butt: true);
                    break;
                case 2 when turn == 0:
                    Line(skin * .8f, .03f, new SKPoint(x - .012f, top + .135f), new SKPoint(x, top + .175f));
                    Line(skin * .8f, .03f, new SKPoint(x + .012f, top + .135f), new SKPoint(x, top + .175f));
                    break;
                case 3:
                    // A scarf.
                    Line(pale * .8f, .046f, new SKPoint(x - .062f, top + .145f), new SKPoint(x + .062f, top + .150f));
                    Line(pale * .7f, .042f, new SKPoint(x + .035f, top + .16f), new SKPoint(x + .05f, top + .38f));
                    break;
                case 5:
                    // A bag's strap.
                    Line(skin * .12f, .022f, new SKPoint(x - half * .5f, top + .19f), new SKPoint(x + half * .7f, top + .60f), butt: true);
                    break;
            }
        }

        /// <summary>A round thing: bright where the light comes from, dark on its far side.</summary>
        private void Shape(Vector3 colour, float strength, Action<SKPathBuilder> draw)
        {
            using var builder = new SKPathBuilder();
            draw(builder);
            using var path = builder.Detach();
            var bounds = path.Bounds;
            using var paint = new SKPaint { IsAntialias = true };
            // The gradient spans the shape's own bounds, so a small shape gets the same full range
            // from light to dark as a large one. It falls slightly to the right, in keeping with
            // the brighter left arms and legs.
            paint.Shader = SKShader.CreateLinearGradient(
                new SKPoint(bounds.Left, bounds.Top), new SKPoint(bounds.Right, bounds.Top + bounds.Width * .35f),
                [Mix(colour * strength), Mix(colour * strength * .86f), Mix(colour * strength * .40f)], [.1f, .45f, .95f], SKShaderTileMode.Clamp);
            canvas.DrawPath(path, paint);
        }

        private void Line(Vector3 colour, float width, SKPoint from, SKPoint to, byte alpha = 255, bool butt = false)
        {
            // A translucent line is a shadow and only tints what is already painted; an opaque one
            // also covers empty ground. Shadows therefore have to come after what they fall on.
            using var paint = new SKPaint
            {
                IsAntialias = true,
                Style = SKPaintStyle.Stroke,
                StrokeWidth = width,
                StrokeCap = butt ? SKStrokeCap.Butt : SKStrokeCap.Round,
                Color = Mix(colour).WithAlpha(alpha),
                BlendMode = alpha < 255 ? SKBlendMode.SrcATop : SKBlendMode.SrcOver,
            };
            canvas.DrawLine(from, to, paint);
        }

        private static SKColor Mix(Vector3 colour)
        {
            // Factors such as 1.3 for lit thighs may lead beyond 1; without the clamp the cast to
            // a byte would not stop at 255.
            var bytes = Vector3.Clamp(colour, Vector3.Zero, Vector3.One) * 255;
            return new SKColor((byte)bytes.X, (byte)bytes.Y, (byte)bytes.Z);
        }
    }
}
