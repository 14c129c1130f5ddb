using System.Numerics;
using BenchmarkDotNet.Attributes;

namespace Segno.Bench;

/// <summary>A frame of the space with thousands of colliders that stand still, and what a run adds to it.</summary>
public class PhysicsFrame
{
    private readonly string folder = Directory.CreateTempSubdirectory("segno").FullName;
    private HeadlessHost host = null!;
    private Body? rider;
    private int frame;

    [Params(0, 12)] public int LooseCubes { get; set; }
    [Params(false, true)] public bool HasRider { get; set; }

    [GlobalSetup]
    public void Build()
    {
        host = new(new() { ContentFolder = folder, DataFolder = folder });
        for (var i = 0; i < 5000; i++) Add(new(i % 50 * 3, -0.5f, i / 50 * 3), new(3, 1, 3));
        for (var i = 0; i < LooseCubes; i++) Add(new(30 + i * 0.1f, 1 + i * 0.2f, 30), new(0.4f)).Add<Body>();
        if (HasRider) rider = Add(new(75, 0.5f, 20), Vector3.One).Add<Body>();
    }

    [GlobalCleanup]
    public void End()
    {
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Benchmark]
    public void Frame()
    {
        if (HasRider) rider!.Move(new(0, 0, frame++ / 500 % 2 == 0 ? 0.2f : -0.2f));
        host.Frame(0.02);
    }

    private static SceneObject Add(Vector3 place, Vector3 size)
    {
        var thing = new SceneObject("box");
        thing.Transform.Position = place;
        thing.Add<BoxCollider>(box => box.Size = size);
        return World.Add(thing);
    }
}
