/*
 * Checks how the region and the entered age decide which consent page is shown, whether an age is
 * asked for and whether functions are restricted. Each test sets the region and lets a new
 * GdprManager load its legal documents through Learn, then enters an age and calls
 * UpdateConsentPtn, which turns the age into a pattern. The age, the agreed version and the
 * restriction are static on GdprManager, so they outlast a single instance, and the second test
 * relies on that.
 */
using System.Collections;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Client.Tests.Title;

/// <summary>What the game asks before it may use data. Without a server the documents that come with it count.</summary>
public sealed class ConsentTests : World
{
    public ConsentTests() => GdprManager.LegalsRoot = null;

    /// <summary>
    /// The region is static and would otherwise reach into the next test.
    /// </summary>
    public override void Dispose()
    {
        Platform.Region = "";
        base.Dispose();
    }

    /// <summary>
    /// An age of 0 means that none is entered. In DE 15 leads to page B with restrictions and 16 to
    /// page A without, so the limit lies between them; the region may be written in small letters.
    /// </summary>
    [Theory]
    [InlineData("", 0, false, false, 'A', false)]
    [InlineData("JP", 0, false, false, 'A', false)]
    [InlineData("US", 0, true, false, 'A', false)] // asked for consent, but not for an age
    [InlineData("DE", 0, true, true, 'A', false)]
    [InlineData("DE", 15, true, false, 'B', true)]
    [InlineData("de", 16, true, false, 'A', false)]
    public void The_country_and_the_age_decide_what_is_asked(
        string region, int age, bool isAsked, bool isAskedForAge, char page, bool isRestricted)
    {
        var gdpr = Learn(region);
        if (age > 0)
        {
            GdprManager.UserInputAge = age;
            gdpr.UpdateConsentPtn();
        }

        Assert.Equal(
            (isAsked, isAskedForAge, isRestricted),
            (gdpr.IsNeedUserAgree(), gdpr.IsNeedAgeInput(), GdprManager.FunctionalRestriction));
        // Where consent is asked, the page must also exist among the local documents, not just
        // have the right name.
        if (isAsked)
            Assert.NotNull(WebPages.ReadLocal(gdpr.GetConsentUrl()));
        Assert.EndsWith($"ConsentGate{page}.html", gdpr.GetConsentUrl());
    }

    [Fact]
    public void Only_new_terms_are_asked_about_again_and_children_stay_children()
    {
        var gdpr = Learn("DE");
        GdprManager.UserInputAge = 12;
        gdpr.UpdateConsentPtn();
        gdpr.SaveAgreedVersion();
        Assert.False(gdpr.IsNeedUserAgree());

        // The next run knows of newer terms.
        GameLoop.Reset();
        // One less than the version just agreed to makes the same documents look newer than the
        // agreement.
        GdprManager.AgreedLegalsVersion--;
        gdpr = Learn("DE");
        // Consent is due again, but the age of 12 is still known: pattern B holds without a new
        // question.
        Assert.Equal((true, false, GdprManager.ConsentPattern.B), (gdpr.IsNeedUserAgree(), gdpr.IsNeedAgeInput(), gdpr.ConsentPtn));

        // Reset forgets the age as well, so it is asked for again and the restriction that
        // followed from it is gone.
        gdpr.Reset();
        Assert.Equal((true, false), (gdpr.IsNeedAgeInput(), GdprManager.FunctionalRestriction));
    }

    [Fact]
    public void A_law_that_takes_more_players_for_children_restricts_them_too()
    {
        var gdpr = Learn("DE");
        GdprManager.UserInputAge = 16;
        gdpr.UpdateConsentPtn();
        Assert.False(GdprManager.FunctionalRestriction);
        // The limit in this list is 18, so the same 16 that passed before now falls under pattern
        // B.
        gdpr.CheckCountry("de", new() { AgegateList = [new() { Id = "de", Age = 18, Type = "consent" }] });
        gdpr.SaveAgreedVersion();
        Assert.Equal((GdprManager.ConsentPattern.B, true), (gdpr.ConsentPtn, GdprManager.FunctionalRestriction));
    }

    /// <summary>
    /// Returns only when the legal documents are there, as the questions asked of the manager
    /// depend on them. The local routine waits for the nested one and then raises the flag that
    /// ends the stepping.
    /// </summary>
    private static GdprManager Learn(string region)
    {
        Platform.Region = region;
        var gdpr = Place(new GdprManager());
        var isOver = false;
        gdpr.StartRoutine(Wait());
        StepUntil(() => isOver);
        return gdpr;

        IEnumerator Wait()
        {
            yield return gdpr.GetLegalModule();
            isOver = true;
        }
    }
}
