namespace Qel.Client.App;

/// <summary>What a team must be like to be found.</summary>
public sealed class TeamSearchFilter : DialogContents
{
    private readonly CommonSwitch _enableJoin;
    private readonly TeamCounterAssist _countAssist = new(10, 100);
    private readonly OvDropdown _playStyleDropdown = new() { Width = 300 };
    private readonly OvDropdown _regionDropdown = new() { Width = 300 };
    private readonly OvDropdown _joinConditionDropdown = new() { Width = 300 };

    /// <param name="playStyleOptions">The first of each kind stands for any.</param>
    /// <param name="regionOptions">See above.</param>
    /// <param name="joinConditionOptions">See above.</param>
    /// <param name="wish">What was chosen before.</param>
    public TeamSearchFilter(
        IReadOnlyList<string> playStyleOptions, IReadOnlyList<string> regionOptions,
        IReadOnlyList<string> joinConditionOptions, Wish wish)
    {
        _enableJoin = new CommonSwitch(Words.Of("すぐに 入れる"), wish.EnableJoin, static _ => { }) { Height = 64 };
        (_playStyleDropdown.Options, _playStyleDropdown.Value) = (playStyleOptions, wish.PlayStyle);
        (_regionDropdown.Options, _regionDropdown.Value) = (regionOptions, wish.Region);
        (_joinConditionDropdown.Options, _joinConditionDropdown.Value) = (joinConditionOptions, wish.JoinCondition);
        _countAssist.Initialize(wish.JoinPoint, 0, TeamLimits.MostPoints);
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 16, Align = Align.Stretch,
            Children =
            [
                _enableJoin, Titled("リーグポイント", _countAssist),
                Titled("ペース", _playStyleDropdown), Titled("ちいき", _regionDropdown), Titled("入りかた", _joinConditionDropdown),
            ],
        };
    }

    public Wish Choice => new()
    {
        EnableJoin = _enableJoin.IsOn, JoinPoint = _countAssist.CurrentPoint,
        PlayStyle = _playStyleDropdown.Value, Region = _regionDropdown.Value, JoinCondition = _joinConditionDropdown.Value,
    };

    private static Row Titled(string name, Element setting) => new()
    {
        Height = 64, Gap = 24, Align = Align.Center, Children = [new Words(name) { Font = Fonts.Strong, Grow = 1 }, setting],
    };

    /// <summary>What the player looks for. The last three are places among the options, and 0 is any.</summary>
    public sealed record Wish
    {
        /// <summary>Only teams with room for him.</summary>
        public bool EnableJoin { get; init; }

        /// <summary>Least league points that a team asks for.</summary>
        public int JoinPoint { get; init; }

        public int PlayStyle { get; init; }

        public int Region { get; init; }

        public int JoinCondition { get; init; }
    }
}
