/*
 * Replaces the scene's sky and stores the one in use only at the first Show, so after Show(A) and
 * Show(B), TakeBack restores the sky from before A.
 */
namespace Segno.Game;

/// <summary>Shows another sky temporarily, and stores the original sky.</summary>
internal sealed class SkyOverride
{
    private Material? usual;
    private bool isOut;

    public void Show(Material? sky)
    {
        if (!isOut) usual = SceneLook.Sky;
        isOut = true;
        SceneLook.Sky = sky;
        CameraFlagChange.Clear(CameraClear.Sky);
    }

    public void TakeBack()
    {
        if (!isOut) return;
        isOut = false;
        SceneLook.Sky = usual;
        CameraFlagChange.Clear(CameraClear.Color);
    }
}
