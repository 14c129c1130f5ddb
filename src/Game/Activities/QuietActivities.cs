namespace Segno.Game;

// What the screens behind a run ask the events.
public sealed partial class ActivityController
{
    public void ActivityRefreshUI(Image[] images, UIState state) { }
    public void ActivityRefreshlocalization(Text[] texts, UIState state) { }
}
