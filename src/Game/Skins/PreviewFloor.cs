namespace Segno.Game;

/// <summary>Tiles on the floor around the line in the preview of a skin. They make the line's movement visible.</summary>
public sealed class PreviewFloor : Component
{
    private const float Distance = 1.7f;
    private const int Reach = 18;

    [Authored] public Transform target = null!;

    /// <summary>The material of the floor. All screens that preview skins share this material, so each screen has to undo its changes.</summary>
    public Material Ground => SceneObject.Get<MeshRenderer>()!.SharedMaterial!;

    internal static void Make(SceneObject stage, Transform target)
    {
        // Rotated by 45 degrees, so that the tiles lie along the paths of the line.
        var floor = stage.Part("Tiles", default, new(0, 45, 0));
        var places = from x in Enumerable.Range(-Reach, 2 * Reach + 1)
                     from z in Enumerable.Range(-Reach, 2 * Reach + 1)
                     where x * x + z * z <= Reach * Reach
                     select Matrix4x4.CreateScale(Distance - 0.12f, 1, Distance - 0.12f) * Matrix4x4.CreateTranslation(x * Distance, -0.52f, z * Distance);
        var tile = Mesh.Shape("Plane");
        floor.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (Mesh.Join([.. places.Select(place => (tile, place))]),
            new(Shaders.Unlit) { Color = Color.White.WithAlpha(0.07f) }));
        floor.Add<PreviewFloor>(made => made.target = target);
    }

    // Moves the floor with the line. The floor moves by whole tiles, so that the player does not see the jumps.
    protected override void LateUpdate()
    {
        var place = Transform.DirectionToLocal(target.Position);
        var tile = new Vector3(MathF.Round(place.X / Distance) * Distance, place.Y, MathF.Round(place.Z / Distance) * Distance);
        Transform.Position = Transform.DirectionToWorld(tile) with { Y = SceneObject.Parent!.Transform.Position.Y };
    }
}
