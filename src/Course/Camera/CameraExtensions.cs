namespace Segno.Game;

/// <summary>Extensions for cameras whose texture the interface shows.</summary>
internal static class CameraExtensions
{
    /// <summary>
    /// Makes the camera clear its texture to transparent before it draws. Cameras that already clear to a colour or to the sky do not change.
    /// </summary>
    public static void ClearForPicture(this Camera camera)
    {
        if (camera.Clear is not (CameraClear.DepthOnly or CameraClear.Nothing)) return;
        camera.Clear = CameraClear.Color;
        camera.Background = Color.White.WithAlpha(0);
    }

    /// <summary>Makes the camera draw into a texture, once immediately and then in every frame. `shownBy` shows the texture.</summary>
    public static void BeginPicture(this Camera camera, RenderTexture picture, TextureImage? shownBy)
    {
        camera.IsEnabled = true;
        camera.Target = picture;
        camera.Draw();
        if (shownBy == null) return;
        shownBy.IsEnabled = true;
        shownBy.Texture = picture;
    }

    public static void EndPicture(this Camera camera)
    {
        camera.Target = null;
        camera.IsEnabled = false;
    }
}
