namespace Segno.Game;

/// <summary>Implemented by components on 3D objects that react to touches.</summary>
public interface ITouchable
{
    void OnTouchDown() { }
    void OnTouchDrag() { }
    void OnTouchUp() { }

    /// <summary>Called when the finger reaches another object. Leaving the object alone does not cause this call.</summary>
    void OnTouchExit() { }
}
