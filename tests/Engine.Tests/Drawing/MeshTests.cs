using System.Numerics;

namespace Segno.Engine.Tests;

public class MeshTests : DrawingTest
{
    [Fact]
    public void AChangedMeshIsSeenWhereItIsAndLeavesTheSharedShapeAlone()
    {
        var renderer = Box(new(0, 0, 10));
        Assert.Throws<InvalidOperationException>(renderer.Mesh.Split);
        var mesh = renderer.Mesh = renderer.Mesh.Copy();
        mesh.Split();
        Assert.Equal(36, mesh.Vertices.Count);
        Assert.Equal(new(1, 1, 1), renderer.Bounds.Size);

        mesh.Reshape([.. mesh.Vertices.Select(static corner => corner * new Vector3(1, 4, 1) + new Vector3(0, 0, -50))]);
        Assert.Equal(new(new(0, 0, -40), new(1, 4, 1)), renderer.Bounds);
        Host.Step();
        Assert.False(renderer.IsVisible);
        Assert.Equal(new(1, 1, 1), Mesh.Shape("Cube").Bounds.Size);
    }
}
