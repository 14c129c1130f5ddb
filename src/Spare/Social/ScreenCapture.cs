namespace Segno.Game;

/// <summary>Saves the screen as a PNG file, with a choice of capture methods.</summary>
public sealed class ScreenCapture : Component
{
    public enum CaptureMethod
    {
        AppCapture_Asynch = 0,
        AppCapture_Synch = 1,
        ReadPixels_Asynch = 2,
        ReadPixels_Synch = 3,
        RenderToTex_Asynch = 4,
        RenderToTex_Synch = 5
    }

    /// <summary>
    /// Saves the screen. The synchronous methods do this at once. The others capture the screen at the end of the frame and save it in the next
    /// frame.
    /// </summary>
    public void SaveScreenshot(CaptureMethod method, string filePath)
    {
        switch (method)
        {
            case CaptureMethod.AppCapture_Asynch or CaptureMethod.ReadPixels_Asynch: Run(ReadPixelsRoutine(filePath)); break;
            case CaptureMethod.RenderToTex_Asynch: Run(RenderToTextureRoutine(filePath)); break;
            case CaptureMethod.AppCapture_Synch or CaptureMethod.ReadPixels_Synch: Write(ReadWindow(), filePath); break;
            default: Write(DrawCameras(), filePath); break;
        }
    }

    /// <summary>Returns the screen as a texture; null for the asynchronous methods.</summary>
    public static Texture? GetScreenshot(CaptureMethod method) => method switch
    {
        CaptureMethod.AppCapture_Synch or CaptureMethod.ReadPixels_Synch => ReadWindow(),
        CaptureMethod.RenderToTex_Synch => DrawCameras(),
        _ => null,
    };

    public IEnumerator ReadPixelsRoutine(string filePath)
    {
        yield return Wait.EndOfFrame;
        var picture = ReadWindow();
        yield return Wait.NextFrame;
        Write(picture, filePath);
    }

    public IEnumerator RenderToTextureRoutine(string filePath)
    {
        yield return Wait.EndOfFrame;
        var picture = DrawCameras();
        yield return Wait.NextFrame;
        Write(picture, filePath);
    }

    private static void Write(Texture picture, string path) => SafeFile.Write(path, picture.ToPng());

    private static Texture ReadWindow() => Screen.Read();

    // Draws the images of all cameras on active objects into a texture of the screen's size.
    private static Texture DrawCameras()
    {
        var target = RenderTexture.Borrow(Screen.Width, Screen.Height);
        foreach (var camera in World.FindAll<Camera>().OrderBy(static camera => camera.Order))
        {
            var own = camera.Target;
            camera.Target = target;
            camera.Draw();
            camera.Target = own;
        }

        var picture = target.Read();
        target.Return();
        return picture;
    }
}
