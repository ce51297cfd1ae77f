/*
 * Chooses the animation clip for strokes to the leg side, from mid-on round to fine leg. For
 * enters at MidOn, MidWicket, SquareLeg or FineLeg, and each of these first takes out the lifting
 * balls, then narrows by length, spin or loft and hands on to a helper. The helpers settle the
 * clip by the ball's offset and a random draw. Tests run from top to bottom and later ones rely on
 * what earlier ones have taken out, so changing their order changes the strokes.
 */
namespace Game;

public readonly partial record struct ShotChoice
{
    private string OnDrive() => Offset <= .1f ? "OnDrive2" : "OnDrive";

    /// <summary>
    /// A lofted glance is LegGlance whatever the draw. Only along the ground do draws of 5 and 6
    /// give the second spin clip and lower ones the first.
    /// </summary>
    private string Glance() => Draw(10) switch
    {
        > 6 => "LegGlance",
        _ when Lofted => "LegGlance",
        > 4 => "Spin_LegGlance_02",
        _ => "Spin_LegGlance_01",
    };

    private static string Whip() => Draw(7) <= 2 ? "PullShotHip01" : "Spin_DeepMidWicket";

    private string FineFlick() => Own(5, "Signature5_FineFlick", "Brenlow_FineLegFlick");

    private string MidOn()
    {
        if (Ball.Lifting)
        {
            return Lofted ? "LoftedStraightDrive" : "BackFootPush";
        }
        if (Lofted)
        {
            return Ball.Length == BallLength.Yorker ? YorkerOverMidOn() : OverMidOn();
        }
        // The upper border belongs to this band and the lower does not: at -.1 he may push or
        // advance, at -.4 he plays OnDrive, which there gives OnDrive2.
        if (Ball.Length == BallLength.GoodLength && Offset is > -.4f and <= -.1f)
        {
            return Draw(60) > 29 ? "BackFootPush" : "DownTheTrackMidOn";
        }
        return OnDrive();
    }

    private string YorkerOverMidOn()
    {
        if (Offset < .6f && !Ball.Spin)
        {
            return Draw(12) < 5 ? "HelicoptorShot" : "VarroHeliCopter_New";
        }
        if (Draw(3) != 0)
        {
            return "MidOnSlog";
        }
        // Only a spinner's yorker can still be on or inside the line here: one of pace has an
        // offset of .6 or more by now, so it gets the straight drive.
        return Offset is > 0 or < -.3f ? "LoftedStraightDrive" : "DownTheTrackStraightSlog";
    }

    private string OverMidOn()
    {
        if (Offset is >= -.3f and <= 0)
        {
            return "DownTheTrackStraightSlog";
        }
        if (Ball.InLine)
        {
            return Draw(10) < 4 ? "DownTheTrackHittingLegSide" : "DownTheTrackSpin_LongOn";
        }
        // The draw is made only for a good length; a fuller ball goes straight to the drive.
        return Ball.Length == BallLength.GoodLength && Draw(10) > 3 ? "ShortPitch_ LongOnSlog" : "LoftedStraightDrive";
    }

    private string MidWicket()
    {
        if (Ball.Lifting)
        {
            return ShortToMidWicket();
        }
        if (Ball.Length == BallLength.GoodLength)
        {
            return Lofted ? GoodOverMidWicket() : GoodToMidWicket();
        }
        if (Lofted)
        {
            return FullOverMidWicket();
        }
        // OnDrive sees offsets up to .25 from here: .2 gives OnDrive, .1 gives OnDrive2.
        return Offset > .25f ? "FrontFootPush" : OnDrive();
    }

    private string FullOverMidWicket()
    {
        if (Ball.Length == BallLength.Yorker && Offset < .6f && !Ball.Spin)
        {
            return Offset >= .3f ? "VarroHeliCopter_New" : "HelicoptorShot";
        }
        if (Offset >= .4f)
        {
            return "LoftedMidWicket";
        }
        // Offsets of .4 and more are gone, so this is the band from .1 to .4 against a ball that
        // is not fast. A fast one in that band goes on to the draw below.
        if (!Ball.Fast && Offset > .1f)
        {
            return Draw(20) < 10 ? "LoftedSweepShot" : "OnSideSlog";
        }
        if (Draw(60) >= 25)
        {
            return "MidOnSlog";
        }
        return Offset is >= -.3f and <= 0 ? "DownTheTrackStraightSlog" : "LoftedOnDrive";
    }

    private string GoodOverMidWicket()
    {
        if (Offset > .3f)
        {
            return Own(8, "Signature8_WristSlog", "OnSideSlog");
        }
        // A draw whose offset fails one arm is tried on the next. With a draw of 10, an offset of
        // -.1 gives LoftedMidWicket, .1 gives LoftedOnDrive, and -.25 slips through both to
        // DownTheTrackStraightSlog.
        return Draw(50) switch
        {
            < 20 when Offset is >= -.2f and <= 0 => "LoftedMidWicket",
            < 30 when Offset > -.2f => "LoftedOnDrive",
            < 40 when Offset is >= -.3f and <= 0 => "DownTheTrackStraightSlog",
            _ => "LoftedPullShot",
        };
    }

    /// <summary>
    /// Draws of 100 to 124 alone look at the offset: under .4 he pulls, otherwise 112 and up give
    /// UnOrthodoxShot2 and the rest UnOrthodoxShot1.
    /// </summary>
    private string GoodToMidWicket() => Draw(150) switch
    {
        < 50 => OnDrive(),
        < 100 => "MidWicketPush",
        > 124 => "PullShotHip01",
        _ when Offset < .4f => "PullShotHip01",
        > 111 => "UnOrthodoxShot2",
        _ => "UnOrthodoxShot1",
    };

    /// <summary>
    /// Takes lofted and grounded strokes alike, since MidWicket sends lifting balls here before it
    /// asks for loft.
    /// </summary>
    private string ShortToMidWicket()
    {
        if (Offset is > 0 and < .3f)
        {
            return Own(6, "Signature6_FrontHook", "HookShot");
        }
        // Offsets between 0 and .3 have returned above, so the lower half of this test means 0 or
        // less.
        if (Offset is < .3f or >= .85f)
        {
            return "HookShot";
        }
        // The offset is now from .3 to just under .85. A draw of 25 at .6 fails the third arm and
        // ends in PullShotChest, as do draws of 30 to 39; the star's pull needs 40 or more and no
        // loft.
        return Draw(70) switch
        {
            < 10 => "DeepMidWicketShot",
            < 20 => "PullShotChest01",
            < 30 when Offset <= .45f => "DownTheTrackHittingLegSide",
            >= 40 when !Lofted => Own(9, "Signature9_OneLegPull", "PullShotChest"),
            _ => "PullShotChest",
        };
    }

    private string SquareLeg()
    {
        if (Ball.Lifting)
        {
            return ShortToSquareLeg();
        }
        if (Ball.Length == BallLength.GoodLength)
        {
            return Lofted ? GoodOverSquareLeg() : GoodToSquareLeg();
        }
        return Lofted ? FullOverSquareLeg() : FullToSquareLeg();
    }

    private string FullOverSquareLeg()
    {
        // One draw serves all the tests below, so they are not independent: at an offset of .3, a
        // draw of 3 glances, 7 slogs, and 12 falls through to LoftedSweepShot.
        var draw = Draw(20);
        if (Offset is > .2f and < .4f && draw <= 9)
        {
            return draw < 5 ? "LegGlance_Frontfoot" : "MidWicketSlog";
        }
        if (Ball.Length == BallLength.FullPitch && Offset is >= .4f and <= .8f)
        {
            return draw < 11 ? "UnOrthodoxShot2" : "UnOrthodoxShot1";
        }
        if (Offset >= .2f)
        {
            return "LoftedSweepShot";
        }
        return draw > 9 ? "SweepShotSpin" : "LegGlance_Frontfoot";
    }

    private string FullToSquareLeg()
    {
        var draw = Draw(30);
        if (Ball.Length == BallLength.FullPitch && Offset is > 0 and < .1f)
        {
            return draw switch
            {
                < 12 => "LegGlance_Frontfoot",
                < 20 => Glance(),
                _ => "OnSidePush",
            };
        }
        // The last arm takes offsets under .4 as well as those from 1.2 up. Only spin with a draw
        // above 15 is swept.
        return Offset switch
        {
            >= .4f and < .8f => "UnOrthodoxShot1",
            >= .8f and < 1.2f => "UnOrthodoxShot2",
            _ => Ball.Spin && draw > 15 ? "SweepShotSpin" : "OnSidePush",
        };
    }

    /// <summary>
    /// Whip is left for draws up to 29 with an offset from .3 to under .85 that the first two arms
    /// refuse: a draw of 15 at .4 whips, while 5 at .6 gives UnOrthodoxShot2.
    /// </summary>
    private string GoodOverSquareLeg() => Draw(40) switch
    {
        < 10 when Offset is > .3f and < .5f => "UnOrthodoxShot1",
        < 20 when Offset is >= .5f and < .7f => "UnOrthodoxShot2",
        > 29 => Own(6, "Signature6_ShortArmPull", "LoftedPullShot"),
        _ when Offset is >= .85f or < .3f => Own(6, "Signature6_ShortArmPull", "LoftedPullShot"),
        _ => Whip(),
    };

    /// <summary>
    /// The first arm takes pace at offsets between 0 and .5 for draws under 30, so the flick to
    /// deep square leg is left to spin, with draws of 10 to 19. Whip is an argument and runs before
    /// Own compares the star, so it spends a draw even when its clip is not used.
    /// </summary>
    private string GoodToSquareLeg() => Draw(70) switch
    {
        < 30 when Offset is > 0 and < .5f && !Ball.Spin => FineFlick(),
        < 10 when Offset > .2f => "MidWicketPush",
        < 20 when Offset is > .3f and < .5f => Draw(15) > 2 ? "DeepSquareLeg_Flick" : "UnOrthodoxShot1",
        < 30 when Offset is >= .5f and < .7f => "UnOrthodoxShot2",
        _ when Offset is > -.2f and < 0 => "MidOnStrike",
        _ => Own(4, "Signature4_PadWhip", Whip()),
    };

    private string ShortToSquareLeg()
    {
        if (Offset is > 0 and < .3f)
        {
            return Own(7, "Signature7_FallingHook", "HookShot");
        }
        if (Offset is <= 0 or >= .85f)
        {
            return Ball.Fast ? "HookShot" : Own(4, "Signature4_PadWhip", "PullShotHip");
        }
        return Draw(80) switch
        {
            < 10 => "DeepMidWicketShot",
            < 20 => "PullShotChest01",
            < 30 => "PullShotChest",
            _ => "ShortPitch_LongOnPullShot",
        };
    }

    private string FineLeg()
    {
        if (Ball.Lifting)
        {
            return ShortToFineLeg();
        }
        if (Ball.Length == BallLength.GoodLength)
        {
            return GoodToFineLeg();
        }
        return Ball.Spin ? FullSpinToFineLeg() : FullPaceToFineLeg();
    }

    private string FullSpinToFineLeg()
    {
        var draw = Draw(80);
        if (Offset <= 0)
        {
            return draw > 60 ? Glance() : "SweepShot2";
        }
        // The paddle and SweepShotSpin need an offset strictly between .1 and .2. Elsewhere draws
        // of 20 to 59 drop to SweepShot, which also has 60 to 69.
        return draw switch
        {
            < 20 => "MidWicketPush",
            < 40 when Offset is > .1f and < .2f => "PaddleSweep",
            < 60 when Offset is > .1f and < .2f => "SweepShotSpin",
            > 69 => "Spin_MidwicketPush",
            _ => "SweepShot",
        };
    }

    private string FullPaceToFineLeg()
    {
        var full = Ball.Length == BallLength.FullPitch;
        if (Offset <= 0)
        {
            if (full)
            {
                return Draw(5) > 2 ? "Spin_MidwicketPush" : "MidWicketPush";
            }
            return Lofted ? "Spin_MidwicketPush" : "Spin_LegGlance_01";
        }
        var draw = Draw(50);
        // From .1 outwards the draw does not matter. Nearer than that, 25 and up paddles, 10 to 24
        // pushes, and less goes by length.
        if (Offset >= .1f || draw > 24)
        {
            return "PaddleSweep";
        }
        if (draw > 9)
        {
            return "Spin_MidwicketPush";
        }
        return full ? "MidWicketPush" : Glance();
    }

    private string GoodToFineLeg()
    {
        var draw = Draw(5);
        if (!Ball.Spin && Offset is > 0 and < .5f && draw <= 2)
        {
            return FineFlick();
        }
        // At exactly .5 neither the flick above nor the scoop applies, and the third arm gives
        // UnOrthodoxShot1.
        return Offset switch
        {
            > .5f => draw != 0 ? "ScoopShot" : "PellamScoop",
            <= 0 => Lofted ? "MidWicketPush" : "BackPush",
            > .3f => "UnOrthodoxShot1",
            _ => "MidWicketPush",
        };
    }

    private string ShortToFineLeg()
    {
        if (Offset is > 0 and < .3f)
        {
            return "HookShot";
        }
        // The pattern binds before the &&, so the height limit holds for both sides: at .9 or at
        // -.1 a ball 1.3 high or more is still pulled from the chest.
        return Offset is >= .85f or <= 0 && Ball.Height < 1.3f ? "PullShotHip" : "PullShotChest";
    }
}
