namespace Segno.Game;

/// <summary>Fits the interface to screens with notches; windows have none.</summary>
public sealed class SafeAreaController : Singleton<SafeAreaController>
{
    public bool IsPhoneWithEars => false;
    public bool IsWideDevice => false;

    public void Inits() { }
    public void OnDestroyCall() { }
}

/// <summary>The bar of tabs at the bottom of the menu.</summary>
public sealed class BottomBarButtons : Component;

/// <summary>Keeps an interface element over a point of the world.</summary>
public sealed class WorldPositionHelper : Component
{
    public void Init(Transform? target) { }
    public void StartAnim() { }
    public void StopAnim() { }
}
