namespace Segno.Tools;

// On the last note, a sword cut turns the white paper black.
internal sealed partial class SamuraiCourse
{
    private void StrikeTheLastBlow()
    {
        var end = course.Song.End;
        // The blade goes through the moon, above the path.
        Flash(end, Slant, height: 1.7f);
        course.Put(Moods.Quake(end, 0.5f, 0.5f), course.On(end));
        course.Wear(paints.Night, end, 0.1f);
        course.Put(Weather.Petals(course, end, end + 6, paints.Flat, 30), course.On(end).Straight);
    }
}
