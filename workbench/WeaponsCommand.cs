/*
 * Prints a line of figures for each weapon that has a template to be carried. Measure fires at a
 * dummy that is held in place, then Fight opens the range anew and lets a robot face ten enemies.
 * The two share GameData.Iddqd: it is on while measuring, off in the fight, and on again for the
 * next weapon.
 */
namespace Drossen.Workbench;

/// <summary>What each weapon does in the hands of a player who keeps still and holds the button.</summary>
internal static class WeaponsCommand
{
    private const float FRAME = 1 / 60f;

    [Command("weapons", "[like=PART OF A NAME] [distance=12] [seconds=30]")]
    internal static int Table(Arguments arguments)
    {
        Console.WriteLine("                          a hit   a second  in a clip's time  reloads  hits  pushed  kick  garbage  ten zombies in  hurt by");
        GameData.Iddqd = true;
        // Whatever a run stores goes to a folder under the temporary path.
        DataFolder.Use(Path.Combine(Path.GetTempPath(), "drossen-range"));
        LevelStage.Prepare("Level0");
        // Loops over a copy, so the list itself may change meanwhile. Unless a distance is given,
        // melee weapons stand at 4 and others at 12.
        foreach (var record in GameData.WeaponsData!.weapons.ToArray())
            if (record.id.Contains(arguments.Text("like") ?? "", StringComparison.OrdinalIgnoreCase) && Templates.Exists("Objects/WeaponsCarried/" + record.id))
                Console.WriteLine(Measure(record, arguments.Number("distance", record.weaponType == "melee" ? 4 : 12), arguments.Number("seconds", 30)));
        return 0;
    }

    private static string Measure(WeaponVO record, float distance, float seconds)
    {
        // Each weapon starts from the same random numbers, so that the lines can be compared.
        Rng.Seed(1);
        var player = FiringRange.Open(record.id);
        var dummy = FiringRange.AddDummy(FiringRange.Stand + new Vector3(0, 0, distance));
        float kick = 0, reloading = 0, wave = 0;
        int shots = 0;
        EventManager.OnShakeRequest.Add((force, _) => kick = Math.Max(kick, force));
        Input.MoveMouse(new(Display.Width / 2f, Display.Height * 0.8f));
        // Half a second to settle before shots, time and memory are counted.
        for (float t = 0; t < 0.5f; t += FRAME)
            Loop.Frame(FRAME);
        if (player.PrimaryWeapon is { } gun)
        {
            gun.OnShoot.Add(() => shots++);
            RangeCommand.Tap(Key.MouseRight);
        }
        bool isHeld = false;
        long before = GC.GetAllocatedBytesForCurrentThread();
        int frame = 0;
        for (float t = 0; t < seconds; t += FRAME, frame++)
        {
            // Put back before each frame, or the pushes would carry the dummy out of reach.
            dummy.Transform.Position = FiringRange.Stand + new Vector3(0, 0, distance);
            if (player.PrimaryWeapon is { } weapon)
            {
                // A reload goes before aiming. The clip counts as empty once it holds less than
                // one shot needs: with 2 rounds a shot, 1 left already calls for R.
                if (weapon.Reloading)
                    reloading += FRAME;
                else if (weapon.AmmoInClip < ((Gun)weapon).RoundsPerShot)
                    RangeCommand.Tap(Key.R);
                else if (!player.Aiming)
                    RangeCommand.Tap(Key.MouseRight);
                // Aiming weapons get the button for 6 frames and are let go for 6, which makes
                // five presses a second; other guns have it held throughout. Without a primary
                // weapon it changes each frame.
                isHeld = weapon is not AbstractAimingWeapon || frame % 12 < 6;
            }
            else
                isHeld = !isHeld;
            Input.Set(Key.MouseLeft, isHeld ? 1 : 0);
            Loop.Frame(FRAME);
            wave = Math.Max(wave, dummy.Pushed);
        }
        Input.Set(Key.MouseLeft, 0);
        // Bytes allocated on this thread for each shot or hit, whichever are more; at least 1
        // keeps the division valid.
        long garbage = (GC.GetAllocatedBytesForCurrentThread() - before) / Math.Max(1, Math.Max(shots, dummy.Hits));
        // With 6 of 30 seconds spent reloading, 24 remain: 1200 damage is then 40 a second overall
        // and 50 in a clip's time.
        float firing = Math.Max(seconds - reloading, 0.1f);
        return $"{record.id,-26}{(float)dummy.Taken / Math.Max(1, dummy.Hits),6:F0}{dummy.Taken / seconds,11:F0}{dummy.Taken / firing,18:F0}{reloading / seconds,9:P0}{(shots > 0 ? (float)dummy.Hits / shots : 1),6:F1}{wave,8:F2}{kick,6:F2}{garbage,9}{Fight(record.id)}";
    }

    /// <summary>The robot against ten at once: how long it takes, and what it costs.</summary>
    private static string Fight(string weapon)
    {
        const int ZOMBIES = 10;
        const float LONGEST = 90, DISTANCE = 15;
        var player = FiringRange.Open(weapon);
        GameData.Iddqd = false;
        // With Iddqd off the damage gets through, and this much health lets the player outlast it.
        // Half the maximum leaves room to add to it without overflow.
        GameData.SaveGameData.health = int.MaxValue / 2;
        player.Reset(FiringRange.Stand + new Vector3(0, 0, 8));
        float hurt = 0, time = 0;
        EventManager.OnPlayerDamaged.Add(damage => hurt += damage);
        // Ten enemies stand in a ring, 36 degrees apart and 15 units away.
        for (int i = 0; i < ZOMBIES; i++)
            FiringRange.AddEnemy("ZombieDrossen", player.Transform.Position + Angle.Direction(i * 360f / ZOMBIES) * DISTANCE);
        var robot = new Robot();
        // Ends when none is left alive or after 90 seconds, so a time of 90 usually means that
        // some survived.
        for (; time < LONGEST && Scenes.All<AbstractEnemy>().Exists(enemy => enemy.Life > 0); time += FRAME)
        {
            robot.Act(FRAME);
            Loop.Frame(FRAME);
        }
        robot.ReleaseAll();
        GameData.Iddqd = true;
        return $"{time,14:F0} s{hurt,9:F0}";
    }
}
