using System.Globalization;

namespace Qel.Client.App;

public sealed partial class LeagueWatchingItem
{
    /// <summary>How long a battle has been running. It stops where the usual time is up, and stands out there.</summary>
    public sealed class Limit : Element
    {
        private const int MostSeconds = 180;
        private static readonly Color _endOutLineColor = Color.Rgb(0xFFECE8);

        private readonly Label _time = new() { Stretch = 0, Font = Fonts.Strong, Alignment = Anchor.MiddleCenter };
        private readonly Image _outLine = new(Art.Hollow) { Stretch = 0 };
        private readonly Image _endBackGround = new(Art.SlipChosen) { Stretch = -5, IsShown = false };

        public Limit()
        {
            (Width, Height) = (100, 44);
            Children = [_endBackGround, _outLine, _time];
        }

        /// <param name="seconds">Since its beginning; none before that.</param>
        public void Set(int seconds)
        {
            var isOver = seconds >= MostSeconds;
            _time.Text = seconds < 1
                ? "--:--"
                : TimeSpan.FromSeconds(Math.Min(seconds, MostSeconds)).ToString(@"m\:ss", CultureInfo.InvariantCulture);
            (_time.Color, _outLine.Color) = isOver ? (Inks.Loss, _endOutLineColor) : (Inks.Ink, Color.White);
            _endBackGround.IsShown = isOver;
        }
    }
}
