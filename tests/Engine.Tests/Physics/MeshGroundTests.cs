/*
 * Leads a body over a wavy mesh and drops cubes onto it, then compares their heights with Height,
 * the same world-space formula from which Hills builds the mesh.
 */
namespace Segno.Engine.Tests;

public class MeshGroundTests : PhysicsTest
{
    [Fact]
    public void CarriesWhoGoesOverItAndWhatFallsOnIt()
    {
        var hills = new SceneObject("hills");
        hills.Transform.Position = new(10, 0, 0);
        hills.Transform.LocalScale = new(2, 1, 2);
        hills.Add<MeshCollider>(collider => collider.Mesh = Hills());
        World.Add(hills);
        var rider = Rider(new(10, 1.5f, -10));
        rider.SceneObject.Layer = Layers.Define("rider");
        // The rider's half diagonal is 0.71, so it spans 9.29 to 10.71 in X and fits between the
        // cubes that end at 9.2 and begin at 10.8.
        var cubes = Enumerable.Range(0, 5).Select(i => Cube(new(5 + i * 2, 3, i))).ToArray();
        Host.Frame(0.5);
        for (var i = 0; i < 100; i++)
        {
            Lead(rider, new(0, 0, 0.2f));
            // The ray starts inside the rider's upper box and, without the mask, would meet the
            // lower one 0.1 further down.
            var ground = Physics.Cast(rider.Transform.Position, -Vector3.UnitY, layers: LayerMask.All.Without(LayerMask.Of("rider")))!.Value;
            Assert.Equal("hills", ground.Collider.SceneObject.Name);
            Assert.InRange(rider.Transform.Position.Y, Height(ground.Point) + 0.4f, Height(ground.Point) + 1.2f);
        }

        Assert.Equal(10, rider.Transform.Position.X, 1e-3f);
        Host.RunFor(4);
        foreach (var cube in cubes) Assert.Equal(Height(cube.Transform.Position) + 0.2f, cube.Transform.Position.Y, 0.08f);
    }

    private static float Height(Vector3 place) => MathF.Sin(place.Z * 0.4f) * 0.5f;

    private static Mesh Hills()
    {
        const int Side = 41;
        var vertices = new Vector3[Side * Side];
        var triangles = new List<int>();
        for (var z = 0; z < Side; z++)
            for (var x = 0; x < Side; x++)
            {
                var place = new Vector3((x - Side / 2) * 0.5f, 0, (z - Side / 2) * 0.5f);
                // The object is scaled by 2 in X and Z, so local Z 5 becomes world Z 10, which is
                // what Height takes.
                vertices[z * Side + x] = place with { Y = Height(place * 2) };
                if (x == 0 || z == 0) continue;
                var here = z * Side + x;
                // Both triangles are wound so that their normals point up by the right-hand rule.
                triangles.AddRange([here, here - Side, here - 1, here - 1, here - Side, here - Side - 1]);
            }

        return new(vertices, [.. triangles]);
    }
}
