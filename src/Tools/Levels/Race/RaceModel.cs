using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the menu's model of the race: the racing car snaps at the snail.</summary>
internal static class RaceModel
{
    public static void Build(MenuModel model)
    {
        RacePaints paints = new();
        model.Add("Cube", "#" + RacePaints.Sun, new(0, -0.2f, 0), new(5.4f, 0.4f, 5.4f));
        model.AddWay("#" + RacePaints.Tar, new(1.9f, 0, -2.1f), new(0.5f, 0, -2.1f), new(0.5f, 0, -0.6f), new(-0.6f, 0, -0.6f));
        var snail = model.Parts.Part("Snail", new(-1.4f, 0.05f, -1.4f), new(0, -45, 0)).Sized(-0.28f);
        new Snail(paints, paints.Yellow).AddSide(snail, isMirrored: true);
        var car = model.Parts.Part("Car", new(1.2f, 0.05f, 1.1f), new(0, -45, 0));
        new RacingCar(paints, paints.Yellow).AddSide(car.Sized(-0.21f), isMirrored: true);
        model.Dance(0.3f, car);
    }
}
