namespace Segno.Engine;

/// <summary>Draws what the engine hands over; knows nothing of scenes.</summary>
public interface IGraphicsDevice
{
    int Width { get; }
    int Height { get; }
}

/// <summary>Plays decoded sounds.</summary>
public interface ISoundDevice
{
    int Rate { get; }
}

/// <summary>Facts and services of the operating system.</summary>
public interface IPlatform
{
    string Language { get; }
    string Region { get; }
    string DeviceName { get; }
    float Dpi { get; }
    bool IsFullScreen { get; set; }
    void OpenAddress(string address);
}
