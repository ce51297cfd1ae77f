using System.Numerics;

namespace Engine;

/// <summary>Draws one picture's visuals: knows the camera and the light, and sets them for each material.</summary>
internal sealed class Painter(IGfx gfx)
{
    private const int ShadowSlot = 7;

    private readonly Texture white = new(1, 1, new byte[] { 255, 255, 255, 255 });
    private Shader? current;

    public IGfx Gfx => gfx;

    public Lens Lens { get; set; }

    /// <summary>Where the picture stands between the last two steps, 0 to 1.</summary>
    public float Between { get; set; }

    public Air Air { get; set; } = new();

    /// <summary>Towards the sun.</summary>
    public Vector3 Sun { get; set; }

    public Vector3 SunColour { get; set; }

    /// <summary>The sun's view of all that throws shadows.</summary>
    public Lens Shadow { get; set; }

    /// <summary>The depths that the sun sees; null where nothing throws a shadow.</summary>
    public int? ShadowTarget { get; set; }

    public int ShadowSize { get; set; } = 1;

    /// <summary>How much of the picture's height a figure fills, by its size for a usual one.</summary>
    public float ShareOfHeight(Vector3 place, float size) =>
        size * Lens.Magnification / MathF.Max(.1f, Vector3.Distance(place, Lens.Eye)) * Quality.Current.Detail;

    /// <summary>Takes a shader for all that is drawn next.</summary>
    public void Use(Shader shader)
    {
        if (shader == current)
        {
            return;
        }
        current = shader;
        gfx.Use(shader.On(gfx));
        gfx.Set("uView", Lens.View);
        gfx.Set("uEye", Lens.Eye);
        gfx.Set("uSun", Sun);
        gfx.Set("uSunColour", SunColour);
        gfx.Set("uSkyColour", Air.Sky);
        gfx.Set("uEarthColour", Air.Earth);
        gfx.Set("uHaze", Air.Haze);
        gfx.Set("uShadowPlace", Shadow.View);
        gfx.Set("uShadowTexel", ShadowTarget is null ? 0 : 1f / ShadowSize);
        gfx.Set("uShadow", ShadowSlot);
        if (ShadowTarget is { } depths)
        {
            gfx.Bind(ShadowSlot, depths);
        }
    }

    /// <summary>Takes textures and numbers of a material whose shader is in use.</summary>
    public void Set(Material material)
    {
        gfx.Bind(0, (material.Texture ?? white).On(gfx));
        gfx.Set("uSkin", 0);
        gfx.Set("uOffset", material.Offset);
        gfx.Set("uTint", new Vector4(material.Tint, material.Glow));
        gfx.Set("uShadowed", material.TakesShadows ? 1 : 0);
        var slot = 1;
        foreach (var (name, texture) in material.Textures)
        {
            gfx.Bind(slot, texture.On(gfx));
            gfx.Set(name, slot++);
        }
        foreach (var (name, value) in material.Values)
        {
            gfx.Set(name, value);
        }
    }

    /// <summary>Forgets the shader in use, for a picture from another place.</summary>
    public void Restart(Lens lens) => (current, Lens) = (null, lens);
}
