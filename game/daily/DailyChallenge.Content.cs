/*
 * Turns the key of the day into a room, weapons, ammunition, an ability and changed stats, and
 * describes them as text. GenerateDailyContent seeds Rng, makes the draws in a fixed order and
 * writes the results to DailyChallengeData, from where the room and the recap read them.
 * GenerateAmmo needs the weapons to be drawn already. Equipment draws nothing and merely reads the
 * finished choices. At the end Rng gets a seed from the clock, so every shared draw must be over
 * by then.
 */
using static Drossen.PlayerStats;

namespace Drossen;

/// <summary>Draws the content of a day. Make every draw even if its result is not needed: it changes all draws after it.</summary>
public sealed partial class DailyChallenge
{
    /// <summary>
    /// The order counts: the shuffle starts from it, so moving an entry changes what a given day
    /// draws.
    /// </summary>
    private static readonly Stat[] DRAWN_STATS =
        [Stat.MAX_HEALTH, Stat.MAX_ARMOR, Stat.SHOOTING_DAMAGE, Stat.MELEE_DAMAGE, Stat.CRITICAL_DAMAGE, Stat.CRITICAL_CHANCE, Stat.RATE_OF_FIRE, Stat.STAMINA];

    private static DailyChallengeConfigData Config => GameData.DailyChallengeConfigData;

    /// <summary>Draws room and equipment from the day's seed, so that they are the same for all players. Returns the room, and a text that lists the equipment.</summary>
    public static (DailyChallengeRoomVO Room, string Info) GenerateDailyContent()
    {
        // Comes before the seed, so the day does not decide who the volunteer is.
        DailyChallengeData.EmployeeData = EmployeeDataGenerator.GetNewEmployeeData();
        DailyChallengeData.ResetCounters();
        // AlterStat adds to these values, so without a fresh object a second visit to the menu
        // would pile its changes on the first.
        DailyChallengeData.PlayerStats = new();
        Rng.Seed(DailyChallengeData.Day = DailyChallengeData.Today);
        var room = Rng.Pick(Config.rooms);
        DailyChallengeData.RoomId = room.id;
        DailyChallengeData.FirstRangedWeaponId = Rng.Pick(Config.rangedWeapons);
        // Drawn from the same list as the first, so it can be the same weapon; null then means
        // that there is no second one.
        string second = Rng.Pick(Config.rangedWeapons);
        DailyChallengeData.SecondRangedWeaponId = second == DailyChallengeData.FirstRangedWeaponId ? null : second;
        DailyChallengeData.MeleeWeaponId = Rng.Pick(Config.meleeWeapons);
        GenerateAmmo();
        DailyChallengeData.AbilityId = Rng.Pick(Config.abilities);
        var stats = GenerateBuffsDebuffs();
        Catalogs.LoadDailyRoom(room.data);
        Rng.Seed((int)DateTime.Now.Ticks);          // the fight itself is random again
        return (room, string.Join('\n', [.. Equipment(), .. stats]));
    }

    /// <summary>A lone weapon gets twice as much.</summary>
    private static void GenerateAmmo()
    {
        DailyChallengeData.Ammo = [];
        var drawn = Draw(DailyChallengeData.FirstRangedWeaponId);
        Add(drawn);
        // A lone weapon adds the same draw again: 110 rounds become 220.
        Add(DailyChallengeData.SecondRangedWeaponId is { } second ? Draw(second) : drawn);

        static (string Id, int Amount) Draw(string weaponId)
        {
            var weapon = GameData.GetWeaponData(weaponId)!;
            // An average of 40 gives 34 to 46 rounds.
            return (weapon.ammoType, Round(Rng.Range(0.85f, 1.15f) * weapon.averageInitialAmmo));
        }

        // Adds up instead of overwriting, because two weapons can share a kind of round: 50 and 45
        // make 95.
        static void Add((string Id, int Amount) rounds) => DailyChallengeData.Ammo[rounds.Id] = DailyChallengeData.Ammo.GetValueOrDefault(rounds.Id) + rounds.Amount;
    }

    /// <summary>Two stats are raised, one or two lowered.</summary>
    private static List<string> GenerateBuffsDebuffs()
    {
        // Shuffles a copy, as a shuffled DRAWN_STATS would make the next result depend on earlier
        // ones.
        List<Stat> stats = [.. DRAWN_STATS];
        Misc.Shuffle(stats);
        // The upper limit is exclusive, so 3 or 4 stats stay, taken from the end of the list. The
        // draw below can give nothing but 2, which leaves one or two to be lowered.
        int count = Rng.Range(3, 5);
        stats.RemoveRange(0, stats.Count - count);
        int raised = Rng.Range(2, 3);
        // The list is filled at once, so the draws in AlterStat happen here and not after Rng has
        // been seeded anew.
        return [.. stats.Select((stat, i) => AlterStat(stat, buff: i < raised))];
    }

    /// <summary>Returns what it is now, and how much that is more or less than usual.</summary>
    private static string AlterStat(Stat stat, bool buff)
    {
        const string Signed = "+0.00;-0.00;0.00";
        var stats = DailyChallengeData.PlayerStats;
        // The last arm takes whatever is not named above it, so a stat added to DRAWN_STATS needs
        // an arm of its own or it would change stamina.
        var (value, change) = stat switch
        {
            Stat.MAX_HEALTH => Whole(ref stats.maxHealthMult),
            Stat.MAX_ARMOR => Whole(ref stats.maxArmorMult),
            Stat.SHOOTING_DAMAGE => Share(ref stats.shootingDamageMult, 0.06f, 0.2f, -0.03f, -0.08f),
            Stat.MELEE_DAMAGE => Share(ref stats.meleeDamageMult, 0.06f, 0.2f, -0.03f, -0.08f),
            Stat.CRITICAL_DAMAGE => Share(ref stats.criticalDamageIncr, 0.1f, 0.2f, -0.05f, -0.2f, BASE_RUNTIME_CRITICAL_DAMAGE_MULT),
            Stat.CRITICAL_CHANCE => Chance(),
            Stat.RATE_OF_FIRE => Share(ref stats.rateOfFireMult, 0.1f, 0.2f, -0.05f, -0.1f),
            _ => Share(ref stats.staminaMult, 0.15f, 0.6f, -0.05f, -0.15f),
        };
        // Indexed by the number of the enum value, so the texts must keep the order of Stat.
        return $"{GameData.Locale.dailyChallengeStats[(int)stat]} {value} ({change})";

        (string, string) Whole(ref float mult)
        {
            // With a multiplier of 1, a draw of 0.2 reads "120 (+20)".
            float draw = buff ? Rng.Range(0.1f, 0.3f) : Rng.Range(-0.05f, -0.15f);
            mult += draw;
            return ($"{Round(mult * 100)}", $"{Round(draw * 100):+##;-##;0}");
        }

        (string, string) Share(ref float mult, float leastMore, float mostMore, float leastLess, float mostLess, float usual = 0)
        {
            // The usual value is added for display and not stored, for a stat that keeps just its
            // increase. With a multiplier of 1, a draw of 0.1 shows 110% and +10%.
            float draw = buff ? Rng.Range(leastMore, mostMore) : Rng.Range(leastLess, mostLess);
            mult += draw;
            return ($"{(usual + mult) * 100:0.00}%", $"{(draw * 100).ToString(Signed)}%");
        }

        (string, string) Chance()
        {
            // Whole points: a raise is 6 to 11, as the upper limit is exclusive. The threshold is
            // added for display alone.
            int draw = buff ? Rng.Range(6, 12) : Rng.Range(-1, -3);
            stats.criticalChanceFramesIncr += draw;
            return ($"{stats.criticalChanceFramesIncr + CRITICAL_FRAMES_THRESHOLD}%", $"{draw:+#;-#;0}%");
        }
    }

    /// <summary>Halves to the even neighbour.</summary>
    private static int Round(float value) => (int)Math.Round((double)value);

    /// <summary>
    /// Runs while its caller joins the lines, when all choices are made. It ends with the heading
    /// for the stats, which the caller appends.
    /// </summary>
    private static IEnumerable<string> Equipment()
    {
        var texts = GameData.Locale;
        yield return $"{texts.loadoutLabel.ToUpperInvariant()}:";
        foreach (string? weapon in (string?[])[DailyChallengeData.FirstRangedWeaponId, DailyChallengeData.SecondRangedWeaponId, DailyChallengeData.MeleeWeaponId])
            if (weapon != null)
                yield return $"{GameData.GetWeaponData(weapon)!.Name} x1";
        foreach (var (id, amount) in DailyChallengeData.Ammo)
            yield return $"{GameData.GetAmmoData(id)!.Name} x{amount}";
        yield return "";
        yield return $"{texts.gameUIAbilitiesLabel}:";
        yield return GameData.GetAbilityName(DailyChallengeData.AbilityId!)!;
        yield return "";
        yield return $"{texts.buffsDebuffsLabel.ToUpperInvariant()}:";
    }
}
