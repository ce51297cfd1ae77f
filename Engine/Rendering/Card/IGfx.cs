using System.Numerics;

namespace Engine;

/// <summary>The few things that drawing asks of a graphics library. Everything made has a number.</summary>
internal interface IGfx : IDisposable
{
    int MakeProgram(string vertexShader, string fragmentShader);

    int MakeMesh(MeshData data);

    /// <summary>Gives a mesh other corners and draws only its first indices from now on.</summary>
    void Refill(int mesh, ReadOnlySpan<byte> vertices, int indices);

    /// <summary>Makes room for a texture, which is to be filled before it is drawn.</summary>
    /// <param name="levels">The full size, and then each half as large.</param>
    int MakeTexture(int width, int height, int levels, bool repeats);

    /// <param name="width">That of the level.</param>
    /// <param name="texels">Whole rows.</param>
    void FillTexture(int texture, int level, int width, int firstRow, ReadOnlySpan<byte> texels);

    /// <summary>A picture to draw into. Bound as a texture it gives its colour, or depths to compare with.</summary>
    int MakeTarget(int width, int height, Kept kept);

    /// <summary>Frees something with the next <see cref="Sweep"/>. May be called from any thread.</summary>
    void Drop(int number);

    /// <summary>Frees what was dropped.</summary>
    void Sweep();

    /// <summary>Draws into a target from now on, whose depths are cleared; null stands for the window.</summary>
    /// <param name="left">Pixels that stay as they are on the left.</param>
    void Begin(int? target, int width, int height, int left = 0, int bottom = 0);

    /// <summary>Fills the picture with a colour.</summary>
    void Clear(Vector4 colour);

    /// <summary>Fills a box of the picture with black that hides whatever is drawn later. Its alpha is that of things in focus.</summary>
    void Hide(int left, int bottom, int width, int height);

    /// <summary>Makes the smaller sizes of a target's picture, each half as large as the last.</summary>
    void Soften(int target);

    void Use(int program);

    void Set(string name, int value);

    void Set(string name, float value);

    void Set(string name, Vector2 value);

    void Set(string name, Vector3 value);

    void Set(string name, Vector4 value);

    void Set(string name, in Matrix4x4 value);

    void Set(string name, ReadOnlySpan<Vector4> values);

    /// <summary>Gives a texture to the program in use.</summary>
    /// <param name="slot">The texture's own among those that the program reads.</param>
    void Bind(string name, int slot, int texture);

    /// <summary>The same with the depths of a target that has colours too.</summary>
    void BindDepths(string name, int slot, int target);

    /// <param name="copies">How many of the mesh's copies to draw; 0 for a mesh without copies.</param>
    void Draw(int mesh, int copies = 0);

    /// <summary>Lets the card begin with what it was given so far.</summary>
    void Flush();

    /// <summary>Waits until the card has drawn all that it was given.</summary>
    void Finish();

    /// <summary>Measures how long the card takes for what it is given until <see cref="StopWatch"/>.</summary>
    /// <param name="goesOn">Adds it to the last measure.</param>
    void StartWatch(bool goesOn);

    void StopWatch();

    /// <summary>Milliseconds of the last measure; null until all of it is drawn.</summary>
    double? ReadWatch();

    /// <summary>Puts back what another library left on the card after drawing over the picture.</summary>
    void Recover();

    void SetState(Blending blending, bool testsDepth = true, bool writesDepth = true, bool hidesBacks = false);
}

/// <summary>Most keeps the stronger of each colour; Covered takes the share that a program gives as its second colour's opacity.</summary>
internal enum Blending { None, Over, Most, Covered }
