namespace Segno.Game;

/// <summary>Implemented by components on 3D objects that react to touches.</summary>
public interface ITouchable
{
    void OnTouchDown() { }
    void OnTouchDrag() { }
    void OnTouchUp() { }

    /// <summary>Called when the finger moves on to another object. Leaving this object is not enough.</summary>
    void OnTouchExit() { }
}
