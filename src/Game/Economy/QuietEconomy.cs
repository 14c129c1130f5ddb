namespace Segno.Game;

/// <summary>The gems of an event; no event runs.</summary>
public sealed class SpecialGemsController : Singleton<SpecialGemsController>
{
    public void Inits() { }
    public void Init() { }
    public void Increase(int count) { }
    public int GemsByVideoOnMenu => 0;
}

/// <summary>A gem of an event on the course.</summary>
public sealed class SpecialGemTrigger : Component;

/// <summary>The gift that an event's gems fill; no event runs.</summary>
public sealed class SpecialGiftController : Singleton<SpecialGiftController>
{
    public bool isEventAvailable => false;

    public void Inits() { }
    public void Init() { }
    public void OnDestroyCall() { }
}
