using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Constants.Common;

namespace Qel.Client.Tests.Ui;

public sealed class WordsTests
{
    /// <summary>"|" stands for a blank without width.</summary>
    [Theory]
    [InlineData("この デッキを コピー", "この|デッキを|コピー")]
    [InlineData("きょうは あと {0}回", "きょうは|あと|{0}回")]
    [InlineData("毎日 {0}回 勝とう", "毎日|{0}回|勝とう")]
    [InlineData("みんな レベル 1", "みんな|レベル 1")] // a name and its number stay apart
    [InlineData("トロフィー ゲット", "トロフィー ゲット")] // and so do two names
    [InlineData("すごい！ おめでとう", "すごい！ おめでとう")]
    public void Japanese_words_stand_side_by_side(string text, string shown)
    {
        GameSetting.Lang = LanguageType.Japanese;
        Assert.Equal(shown, Words.Of(text).Replace(TextLayout.BlankWithoutWidth, '|'));
    }
}
