namespace Segno.Game;

/// <summary>An entry of the carousel.</summary>
public sealed class LevelPreviewButton : Component
{
    public Signal<LevelBase> ClickedEvent { get; set; } = new();

    public bool ButtonState { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public void Init(LevelBase level, bool removeMarker) => throw new NotImplementedException();
    public void LoadLevelModel() => throw new NotImplementedException();
    public void initFinish() => throw new NotImplementedException();
    public void ShowUI(bool immediate) => throw new NotImplementedException();
    public void HideUI(bool immediate) => throw new NotImplementedException();
    public void SetState(bool visible) => throw new NotImplementedException();
    public void RefreshView() => throw new NotImplementedException();
    public void RefreshButtonView() => throw new NotImplementedException();
    public void Clicked() => throw new NotImplementedException();
    public void ReClicked() => throw new NotImplementedException();
    public void OnPlayLevel() => throw new NotImplementedException();
    public void OnClickTryPlay() => throw new NotImplementedException();
    public void OnClickEnterActivity() => throw new NotImplementedException();
    public void SetGray(bool gray) => throw new NotImplementedException();
}
