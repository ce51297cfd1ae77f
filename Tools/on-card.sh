#!/usr/bin/env bash
# Tells how smooth the game is with a graphics card that this machine does not have: the card's own driver runs, makes every program for it
# and takes all that is drawn, and only then nothing comes of it. So a picture takes as long as the processor needs for it.
#   Tools/on-card.sh setup                       lays the drivers into a small Debian of their own: once, as root, in some minutes
#   Tools/on-card.sh navi21 smooth --levels 3    runs a command of Tools with them, each time as on a machine that is new to the game
# Other programs disturb it: what comes late in two runs does so by itself.
# Cards are navi21, polaris10 and raven of AMD, tgl, kbl and dg2 of Intel, e4 and 117 of NVIDIA, and "none" for the processor.
set -euo pipefail
home=${CARD_DRIVERS:-/var/tmp/card-drivers}
debian=http://deb.debian.org/debian

setup() {
  apt-get install -qy debootstrap
  debootstrap --variant=minbase trixie "$home" $debian
  echo "deb-src $debian trixie main" >> "$home/etc/apt/sources.list"
  mount_system
  chroot "$home" bash -euc "
    apt-get update -q
    apt-get install -qy --no-install-recommends libegl1 libgl1 libgl1-mesa-dri libgbm1 mesa-drm-shim \
      dpkg-dev gcc g++ meson ninja-build pkg-config bison flex python3-mako python3-packaging python3-yaml \
      libdrm-dev libelf-dev libexpat1-dev libudev-dev libzstd-dev zlib1g-dev
    # What stands for Intel's cards is in no package.
    cd /root
    apt-get source -q mesa
    cd mesa-*/
    meson setup out --buildtype=release -Dtools=drm-shim,intel -Dgallium-drivers= -Dvulkan-drivers= -Dplatforms= -Dvideo-codecs= \
      -Dopengl=false -Dgles1=disabled -Dgles2=disabled -Degl=disabled -Dgbm=disabled -Dglx=disabled -Dllvm=disabled
    ninja -C out src/intel/tools/libintel_noop_drm_shim.so
    cp out/src/intel/tools/libintel_noop_drm_shim.so /usr/lib/"
}

# Gone after a restart of the machine.
mount_system() {
  for folder in proc dev; do
    mountpoint -q "$home/$folder" || mount --bind "/$folder" "$home/$folder"
  done
}

if [ $# = 0 ]; then
  sed -n '2,/^set/{/^#/p}' "$0"
  exit 2
fi
if [ "$*" = setup ]; then
  setup
  exit
fi
case $1 in
  none) card=() ;;
  e4 | 117) card=(LD_PRELOAD=libnouveau_noop_drm_shim.so NOUVEAU_CHIPSET="$1") ;;
  tgl | kbl | dg2) card=(LD_PRELOAD=libintel_noop_drm_shim.so INTEL_STUB_GPU_PLATFORM="$1") ;;
  *) card=(LD_PRELOAD=libamdgpu_noop_drm_shim.so AMDGPU_GPU_ID="$1") ;;
esac
shift
dotnet publish "$(dirname "$0")" -r linux-x64 --self-contained -o "$home/opt/tools" > "$home/publish.log" || { cat "$home/publish.log"; exit 1; }
mount_system
exec chroot "$home" env "${card[@]}" MESA_SHADER_CACHE_DISABLE=1 SDL_VIDEO_DRIVER=offscreen SDL_AUDIO_DRIVER=dummy XDG_RUNTIME_DIR=/tmp /opt/tools/Tools "$@"
