namespace Segno.Game;

/// <summary>The view before a run, with the bar of skins.</summary>
public sealed class CharactersBar : UiAnimation
{
    public static CharactersBar? Instance => SceneSingleton<CharactersBar>.Instance;

    public static bool IsShowResurrePointWin => throw new NotImplementedException();

    public bool canShowScroller => false;

    public void SetScrollerStatus(bool open) { }
    public void ChangeStateUI(bool show) => throw new NotImplementedException();
    public void ResetUI(object[] args) => throw new NotImplementedException();
    public void BackButtonClick() => throw new NotImplementedException();
}
