namespace Segno.Game;

/// <summary>The small buttons before a run: hints, instant revive, skins.</summary>
public sealed class BeforePlayButtonsController : Component
{
    public static BeforePlayButtonsController? Instance => SceneSingleton<BeforePlayButtonsController>.Instance;

    public void ShowButtons(bool now, OpenButtonType type) => throw new NotImplementedException();
    public void HideButtons(bool now) => throw new NotImplementedException();
    public void HideBtn() => throw new NotImplementedException();
    public void HideSkinButton() => throw new NotImplementedException();
    public void ClickedSkinButton() => throw new NotImplementedException();
    public void ShowSkinBar() => throw new NotImplementedException();
    public void HideSkinBar() => throw new NotImplementedException();
}
