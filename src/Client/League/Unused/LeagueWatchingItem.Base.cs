namespace Qel.Client.App;

public sealed partial class LeagueWatchingItem
{
    /// <summary>The ground of a row. Its colour tells whose battle it is.</summary>
    public sealed class Base : Image
    {
        private static readonly Color _friend = Color.Rgb(0xD3F2C2);
        private static readonly Color _rival = Color.Rgb(0xFFD8D2);

        public Base() : base(Art.Slip)
        {
        }

        public void SetDefaultColor() => Color = Color.White;

        public void SetFriendColor() => Color = _friend;

        public void SetRivalColor() => Color = _rival;
    }
}
