namespace Segno.Engine;

/// <summary>Information and services of the operating system.</summary>
public interface IPlatform
{
    string Language { get; }
    string Region { get; }
    string DeviceName { get; }
    float Dpi { get; }
    bool IsFullScreen { get; set; }

    /// <summary>The text in the system's clipboard.</summary>
    string Clipboard { get; set; }

    /// <summary>Changes the size of the window, in pixels.</summary>
    void Resize(int width, int height);
    void OpenAddress(string address);

    /// <summary>The user's folder for pictures; empty if there is none.</summary>
    string PicturesFolder { get; }
}
