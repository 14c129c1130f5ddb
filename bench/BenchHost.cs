using Segno.Desktop;

namespace Segno.Bench;

/// <summary>Starts the engine without a window and adds test objects to its world.</summary>
internal static class BenchHost
{
    /// <summary>The data folder of all measurements. They share one folder, so that no folders are left behind.</summary>
    public static string Folder { get; } = Path.Combine(Path.GetTempPath(), "segno-bench");

    public static HeadlessHost Open() => new(new() { ContentFolder = Folder, DataFolder = Folder, Assemblies = [typeof(BenchHost).Assembly] });

    /// <summary>Runs a measurement that draws into a hidden window. If the machine cannot draw, prints the reason and returns no figures.</summary>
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
