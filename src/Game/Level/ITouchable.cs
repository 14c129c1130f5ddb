namespace Segno.Game;

/// <summary>For components on things in the world that a finger can touch.</summary>
public interface ITouchable
{
    void OnTouchDown() { }
    void OnTouchDrag() { }
    void OnTouchUp() { }

    /// <summary>The finger has gone on to another thing.</summary>
    void OnTouchExit() { }
}
