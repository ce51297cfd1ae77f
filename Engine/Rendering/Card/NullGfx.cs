using System.Collections.Concurrent;
using System.Numerics;

namespace Engine;

/// <summary>Draws nothing, but counts what is made and drawn: for tests and machines without a graphics library.</summary>
internal sealed class NullGfx : IGfx
{
    private readonly HashSet<int> things = [];
    private readonly ConcurrentQueue<int> dropped = [];
    private int lastNumber;
    private bool isWindow;
    private int parts;

    /// <summary>Everything that was made and not dropped.</summary>
    public int Count => things.Count;

    /// <summary>Meshes drawn since the last picture began, without what brought it to the window.</summary>
    public List<int> Drawn { get; } = [];

    public int Programs { get; private set; }

    /// <summary>Milliseconds that each part of a picture is said to take.</summary>
    public double TimeOfAPart { get; set; }

    /// <summary>Bytes of textures that came.</summary>
    public int Filled { get; private set; }

    public int MakeProgram(string vertexShader, string fragmentShader)
    {
        Programs++;
        return Make();
    }

    public int MakeMesh(MeshData data) => Make();

    public void Refill(int mesh, ReadOnlySpan<byte> vertices, int indices) { }

    public int MakeTexture(int width, int height, int levels, bool repeats) => Make();

    public void FillTexture(int texture, int level, int width, int firstRow, ReadOnlySpan<byte> texels) => Filled += texels.Length;

    public int MakeTarget(int width, int height, Kept kept) => Make();

    public void Drop(int number) => dropped.Enqueue(number);

    public void Sweep()
    {
        Drawn.Clear();
        while (dropped.TryDequeue(out var number))
        {
            things.Remove(number);
        }
    }

    public void Flush() { }

    public void Finish() { }

    public void StartWatch(bool goesOn) => parts = goesOn ? parts + 1 : 1;

    public void StopWatch() { }

    public double? ReadWatch() => parts * TimeOfAPart;

    public void Begin(int? target, int width, int height, int left, int bottom) => isWindow = target is null;

    public void Clear(Vector4 colour) { }

    public void Hide(int left, int bottom, int width, int height) { }

    public void Soften(int target) { }

    public void Use(int program) { }

    public void Set(string name, int value) { }

    public void Set(string name, float value) { }

    public void Set(string name, Vector2 value) { }

    public void Set(string name, Vector3 value) { }

    public void Set(string name, Vector4 value) { }

    public void Set(string name, in Matrix4x4 value) { }

    public void Set(string name, ReadOnlySpan<Vector4> values) { }

    public void Bind(string name, int slot, int texture) { }

    public void BindDepths(string name, int slot, int target) { }

    public void Draw(int mesh, int copies)
    {
        if (!isWindow)
        {
            Drawn.Add(mesh);
        }
    }

    public void SetState(Blending blending, bool testsDepth, bool writesDepth, bool hidesBacks) { }

    public void Recover() { }

    public void Dispose() { }

    private int Make()
    {
        things.Add(++lastNumber);
        return lastNumber;
    }
}
