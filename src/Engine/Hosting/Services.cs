namespace Segno.Engine;

/// <summary>The services of a frame, each called at its place by the host.</summary>
internal static class Services
{
    public static void Reset(Devices devices, HostOptions options)
    {
        Screen.Reset(devices);
        Input.Reset(devices.Input);
        Canvas.Reset();
        InterfaceInput.Reset();
        Font.Reset();
        Physics.Reset();
        SoundOutput.Reset(devices.Sound);
        Background.Reset();
        Preferences.Load(options.DataFolder);
        Resources.Reset(options.ContentFolder);
        TweenPass.Reset();
        Painter.Reset(devices.Graphics);
    }

    /// <summary>Devices, then the interface's events, then what came in from files and the web.</summary>
    public static void ReadInput(Devices devices, double lateness)
    {
        SoundOutput.Advance(Clock.RealFrameTime, lateness);
        Screen.Refresh(devices.Graphics);
        Input.Read();
        InterfaceInput.Dispatch();
        Background.Deliver();
    }

    public static void StepPhysics() => Physics.Advance();

    public static void AdvanceTweens() => TweenPass.Run();

    /// <summary>Layout and cameras.</summary>
    public static void Show()
    {
        Canvas.ArrangeAll();
        Painter.Show();
    }

    public static void Save() => Preferences.Save();
}
