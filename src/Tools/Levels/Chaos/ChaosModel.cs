using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model: the path is a hair from the moustache of the clock.</summary>
internal static class ChaosModel
{
    public static void Build(MenuModel model)
    {
        const string pink = "#" + ChaosPaints.Pink, red = "#" + ChaosPaints.Red;
        model.Add("Cube", pink, new(0, -0.2f, 0), new(5.4f, 0.4f, 5.4f));
        model.AddWay(red, new(1.9f, 0, -2.1f), new(0.5f, 0, -2.1f), new(0.5f, 0, -0.6f), new(-0.6f, 0, -0.6f));
        var paints = new ChaosPaints();
        paints.Page.Color = Palette.Read(pink);
        var clock = model.Parts.Part("Clock", new(-1.1f, 1.9f, 1.1f), new(0, -45, 0));
        var face = clock.Sized(0.145f);
        new AlarmClock(paints).Add(face, ClockMood.Angry);
        new Moustache(paints.Hair, paints.Paper).Add(face.Part("Moustache", new(0, -4.8f, -0.25f)));
        model.Dance(0.4f, clock);
    }
}
