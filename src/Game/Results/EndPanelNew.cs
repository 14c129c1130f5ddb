namespace Segno.Game;

/// <summary>The result of a run: crowns, percent, missions and the ways on.</summary>
public sealed class EndPanelNew : UiAnimation
{
    public void OnClickBack() => throw new NotImplementedException();
    public void GetNextLevelButton() => throw new NotImplementedException();
    public void RepeatLevel() => throw new NotImplementedException();
    public void RepeatLevelWithoutSkinPicker() => throw new NotImplementedException();
}
