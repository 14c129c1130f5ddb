namespace Segno.Bench;

/// <summary>A world without a window, and the short ways to fill it.</summary>
internal static class BenchHost
{
    public static HeadlessHost Open(int width = 720, int height = 1280)
    {
        var folder = Path.Combine(Path.GetTempPath(), "segno-bench");
        return new(new() { ContentFolder = folder, DataFolder = folder, Assemblies = [typeof(BenchHost).Assembly] }, width, height);
    }

    public static SceneObject Box(SceneObject? parent, Vector3 place, Material? material = null)
    {
        var box = new SceneObject("Box", parent);
        box.Transform.LocalPosition = place;
        box.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (Mesh.Shape("Cube"), material ?? renderer.SharedMaterial));
        return box;
    }

    public static void AddCamera(Vector3 place, Vector3 angles) => World.Add(new SceneObject("Camera")).Add<Camera>(camera =>
    {
        (camera.Transform.Position, camera.Transform.EulerAngles) = (place, angles);
        camera.Background = new(0.4f, 0.4f, 0.5f);
    });
}
