namespace Segno.Engine;

/// <summary>Facts and services of the operating system.</summary>
public interface IPlatform
{
    string Language { get; }
    string Region { get; }
    string DeviceName { get; }
    float Dpi { get; }
    bool IsFullScreen { get; set; }

    /// <summary>The text that other programs have copied, or will find.</summary>
    string Clipboard { get; set; }

    /// <summary>Gives the window another size, as far as the screen has room.</summary>
    void Resize(int width, int height);
    void OpenAddress(string address);

    /// <summary>Where the player keeps pictures; empty where there is no such place.</summary>
    string PicturesFolder { get; }
}
