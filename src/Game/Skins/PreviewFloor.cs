namespace Segno.Game;

/// <summary>Tiles that lie around the preview line wherever it goes, so that one sees it move.</summary>
public sealed class PreviewFloor : Component
{
    private const float Distance = 1.7f;
    private const int Reach = 18;

    [Authored] public Transform target = null!;

    /// <summary>Shared by all screens that show the line: give back what you change.</summary>
    public Material Ground => SceneObject.Get<MeshRenderer>()!.SharedMaterial!;

    internal static void Make(SceneObject stage, Transform target)
    {
        // Along the ways of the line.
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

    // By whole tiles, which nobody sees.
    protected override void LateUpdate()
    {
        var place = Transform.DirectionToLocal(target.Position);
        var tile = new Vector3(MathF.Round(place.X / Distance) * Distance, place.Y, MathF.Round(place.Z / Distance) * Distance);
        Transform.Position = Transform.DirectionToWorld(tile) with { Y = SceneObject.Parent!.Transform.Position.Y };
    }
}
