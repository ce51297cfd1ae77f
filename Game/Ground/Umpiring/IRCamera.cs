namespace Game;

/// <summary>While it is on, a camera shows warmth in place of colour. A material can be kept out of it: <see cref="Material.KeepsColour"/>.</summary>
/// <param name="materials">What is colder or warmer than its colour tells.</param>
public sealed class IRCamera(Camera camera, params IRMat[] materials) : Component
{
    /// <summary>How much of the picture is warmth, 0 to 1; it may change while it shows.</summary>
    public float intensity = 1;

    protected override void Shown()
    {
        Array.ForEach(materials, static material => material.Apply());
        camera.Heat = intensity;
    }

    protected override void LateStep() => camera.Heat = intensity;

    protected override void Hidden()
    {
        Array.ForEach(materials, static material => material.Revert());
        camera.Heat = 0;
    }
}
