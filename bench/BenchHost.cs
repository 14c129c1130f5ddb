using Segno.Desktop;

namespace Segno.Bench;

/// <summary>A world without a window, and the short ways to fill it.</summary>
internal static class BenchHost
{
    /// <summary>What games keep during a measurement; the same one each time, so that none are left over.</summary>
    public static string Folder { get; } = Path.Combine(Path.GetTempPath(), "segno-bench");

    public static HeadlessHost Open() => new(new() { ContentFolder = Folder, DataFolder = Folder, Assemblies = [typeof(BenchHost).Assembly] });

    /// <summary>Measures with pictures that are drawn without a graphics card.</summary>
    public static IEnumerable<Figure> Draw(string what, Func<HiddenGraphics, IEnumerable<Figure>> measure)
    {
        HiddenGraphics graphics;
        try
        {
            graphics = new(720, 1280, isSmooth: false);
        }
        catch (DesktopException problem)
        {
            Console.WriteLine($"{what}: {problem.Message}");
            yield break;
        }

        foreach (var figure in measure(graphics)) yield return figure;
        graphics.Dispose();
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
