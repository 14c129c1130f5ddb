namespace Segno.Game;

/// <summary>Implemented by components on 3D objects that react to touches.</summary>
public interface ITouchable
{
    void OnTouchDown() { }
    void OnTouchDrag() { }
    void OnTouchUp() { }

    /// <summary>Called when the finger reaches another object, not already when it leaves this one.</summary>
    void OnTouchExit() { }
}
