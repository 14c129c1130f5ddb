using Segno.Desktop;

namespace Segno.Bench;

/// <summary>Starts the engine without a window, and creates test objects.</summary>
internal static class BenchHost
{
    /// <summary>The data folder for all measurements. It is always the same one, so that no folders pile up.</summary>
    public static string Folder { get; } = Path.Combine(Path.GetTempPath(), "segno-bench");

    public static HeadlessHost Open() => new(new() { ContentFolder = Folder, DataFolder = Folder, Assemblies = [typeof(BenchHost).Assembly] });

    /// <summary>
    /// Runs a measurement that draws into a hidden window. If that is not possible on this machine, prints the reason and returns nothing.
    /// </summary>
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
