namespace Game;

/// <summary>
/// Begins the match once its books are open, everybody on the ground is dressed and every page was drawn once; until then
/// it stays covered.
/// </summary>
public sealed class OneTimeLoading(MatchPlay GameModelScript) : Component
{
    /// <summary>On a new machine the graphics driver may need some seconds for what it will find ready from then on.</summary>
    private const float MostForRehearsal = 12;

    /// <summary>Seconds until a match that was read from the disk knows its bowler.</summary>
    private const float SecondsToName = .2f;

    private const int Parts = 2;

    private int fullyLoaded;

    private static LoadCharacterAssets? Wardrobe => Scene.Current.Find("LoadCharacterAssets")?.Get<LoadCharacterAssets>();

    /// <summary>One part of the match is ready.</summary>
    public void HideMe(int loadCount)
    {
        fullyLoaded += loadCount;
        LoadingScreen.ShowProgress(fullyLoaded / (float)Parts);
        if (fullyLoaded != Parts)
        {
            return;
        }
        CONTROLLER.sndController?.InitiateGroundAudio();
        GameModelScript.initiateTheGame();
        if (CONTROLLER.GameStartsFromSave)
        {
            Run(AwaitBowler);
        }
        else if (GameModelScript.Rules.HasOpening)
        {
            Uncover();
        }
        else
        {
            Run(AwaitBatsmen);
        }
        CONTROLLER.GameStartsFromSave = false;
    }

    protected override void Begin()
    {
        if (!MatchMode.Now.IsPlayed)
        {
            LoadingScreen.HideSceneLoading();
            return;
        }
        CONTROLLER.isLoadingpage = true;
        if (!CONTROLLER.GameStartsFromSave && !MatchMode.Now.HasBuckets)
        {
            Wardrobe?.PrepareSides();
        }
        if (!GameModelScript.Rules.HasOpening)
        {
            // Nobody is introduced while they are made: the first ball follows at once.
            LoadCharacterAssets.PrepareBowlers();
        }
        Run(OpenBooks);
        Run(Dress);
    }

    private static Wait WaitFor(Func<LoadCharacterAssets, bool> isReady)
    {
        // Nobody waits longer for a shirt.
        const float most = 3;
        var latest = Clock.Real + most;
        return new Wait(Until: () => Wardrobe is not { } wardrobe || isReady(wardrobe) || Clock.Real > latest);
    }

    private void Uncover()
    {
        LoadingScreen.HideSceneLoading();
        Owner.On = false;
    }

    /// <summary>A match that goes on names its sides and its bowler only now. The ball would hang in the air without him.</summary>
    private IEnumerator<Wait> AwaitBowler()
    {
        yield return new Wait(SecondsToName, Real: true);
        Wardrobe?.PrepareSides();
        LoadCharacterAssets.PrepareBowler(Sides.Bowling.PlayerList[CONTROLLER.CurrentBowlerIndex]);
        yield return WaitFor(static wardrobe => wardrobe.IsPrepared);
        // The bowler takes his hat off unseen: it would vanish after his first ball.
        Wardrobe?.FollowPlay();
        Uncover();
    }

    /// <summary>Without an opening they stand at their wickets from the first moment.</summary>
    private IEnumerator<Wait> AwaitBatsmen()
    {
        yield return WaitFor(static wardrobe => wardrobe is { isBatsmenLoaded: true, IsDressed: true });
        Uncover();
    }

    private IEnumerator<Wait> OpenBooks()
    {
        yield return new Wait(Until: () => GameModelScript.IsReady);
        HideMe(1);
    }

    private IEnumerator<Wait> Dress()
    {
        var began = Clock.Real;
        yield return WaitFor(static wardrobe => wardrobe.IsPrepared);
        yield return new Wait(Until: () => Scene.IsRehearsed || Clock.Real > began + MostForRehearsal);
        if (App.HasWindow)
        {
            AutoSave.Rehearse();
            // All that was made for the match stays: better the collector finds that out now than in the first pictures.
            GC.Collect();
        }
        HideMe(1);
    }
}
