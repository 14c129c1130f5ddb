/*
 * Checks the built-in shapes, which are made from names, and the operations that change or join
 * meshes. `Mesh.Shape` hands out shared meshes, so a test copies one before changing it. The
 * geometry is checked through counts, bounds, enclosed volume and the agreement of triangles with
 * their normals.
 */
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
        // Splitting gives each triangle its own corners: 12 triangles * 3 = 36.
        Assert.Equal(36, mesh.Vertices.Count);
        Assert.Equal(new(1, 1, 1), renderer.Bounds.Size);

        mesh.Reshape([.. mesh.Vertices.Select(static corner => corner * new Vector3(1, 4, 1) + new Vector3(0, 0, -50))]);
        // The renderer stands at z = 10 and the vertices moved by -50, which puts the center at
        // -40, behind the camera. The bounds must follow `Reshape` for the box to count as out of
        // sight.
        Assert.Equal(new(new(0, 0, -40), new(1, 4, 1)), renderer.Bounds);
        Host.Step();
        Assert.False(renderer.IsVisible);
        Assert.Equal(new(1, 1, 1), Mesh.Shape("Cube").Bounds.Size);
    }

    [Theory]
    [InlineData("Cube", 12)]
    [InlineData("Cone 5", 10)]
    [InlineData("Plate 0,0 3,0 3,1 1,1 1,3 0,3", 18)]
    [InlineData("Plane", 4)]
    public void TheEdgesOfAShapeAreThoseThatOneWouldDraw(string shape, int count)
    {
        var edges = Mesh.Shape("Edges " + shape);
        // An edge takes 4 vertices. The diagonals between triangles of a flat face do not count: a
        // cone with 5 sides has 5 edges below and 5 up to the tip, and the L-shaped plate has 6
        // above, 6 below and 6 upright.
        Assert.Equal(count * 4, edges.Vertices.Count);
        Assert.InRange(Vector3.Distance(Mesh.Shape(shape).Bounds.Size, edges.Bounds.Size), 0, 0.001f);
    }

    [Theory]
    [InlineData("Turned 0,0 1,0 1,2 0,2", 2)]
    [InlineData("Turned 0,2 0,0 1,0", 2 / 3f)]
    [InlineData("Turned 0.5,0 1,0 1,2 0.5,2", 1.5f)]
    public void ATurnedOutlineEnclosesItsVolume(string shape, float share)
    {
        var mesh = Mesh.Shape(shape);
        var volume = 0f;
        for (var i = 0; i < mesh.Triangles.Count; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Triangles[i]], mesh.Vertices[mesh.Triangles[i + 1]], mesh.Vertices[mesh.Triangles[i + 2]]);
            // Adds the signed volume of the tetrahedron between the origin and the triangle. The
            // sum is the enclosed volume only if the surface is closed and its triangles face
            // outward. For the tube, the share is 2 * (1 - 0.5²) = 1.5.
            volume += Vector3.Dot(a, Vector3.Cross(b, c)) / 6;
            Assert.True(Vector3.Dot(Vector3.Cross(b - a, c - a), mesh.Normals[mesh.Triangles[i]]) > 0);
        }

        // The mesh is round, with 12 corners around its axis. A regular polygon with 12 corners and radius 1 has the area 6 sin(τ / 12).
        Assert.Equal(share * 6 * MathF.Sin(MathF.Tau / 12), volume, 0.001f);
    }

    [Fact]
    public void JoinedMeshesStandWhereTheirPartsDidAndFaceTheSameWay()
    {
        // The scale of -1 mirrors the cube, which reverses the winding of its triangles, and the
        // uneven scale tilts normals that are transformed like places.
        var slanted = Matrix4x4.CreateScale(-1, 4, 1) * Matrix4x4.CreateRotationZ(0.5f) * Matrix4x4.CreateTranslation(5, 0, 0);
        var cube = Mesh.Shape("Cube");
        var joined = Mesh.Join([(cube, Matrix4x4.Identity), (cube, slanted)]);
        // A cube has 24 vertices and 36 indices, so vertex 24 is the first one of the second cube.
        Assert.Equal((48, 72, Vector3.Transform(cube.Vertices[0], slanted)), (joined.Vertices.Count, joined.Triangles.Count, joined.Vertices[24]));
        for (var i = 0; i < joined.Triangles.Count; i += 3)
        {
            var (a, b, c) = (joined.Triangles[i], joined.Triangles[i + 1], joined.Triangles[i + 2]);
            var front = Vector3.Normalize(Vector3.Cross(joined.Vertices[b] - joined.Vertices[a], joined.Vertices[c] - joined.Vertices[a]));
            Assert.Equal(1, Vector3.Dot(front, joined.Normals[a]), 0.001f);
        }
    }
}
