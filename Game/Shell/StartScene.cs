namespace Game;

/// <summary>The first scene: it reads the player's data and leads into the game.</summary>
public sealed class StartScene : Scene
{
    public override void Build()
    {
        PlayerData.Place(this);
        new SceneObject("PreloadPage", Root).Add(new PreloadPage());
    }
}

/// <summary>Opens a match at once, unless one waits to be gone on with: then the front page offers both.</summary>
public sealed class PreloadPage : Component
{
    protected override void Begin()
    {
        Economy.Open();
        QuickMatch.Enter();
        if (AutoSave.HasMatch)
        {
            Scene.Load(CONTROLLER.SCENENAME_MAINMENU);
            return;
        }
        LoadGameData.SetBarChartDisplayOvers();
        LoadGameData.LoadGroundScene();
    }
}
